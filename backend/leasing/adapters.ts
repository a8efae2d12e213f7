import { stores, type Store } from '../regions.ts'

const NAMES = ['苏航', '梁雨', '贾宁', '丁蕾', '邵峰', '倪萍', '卓然', '向南']

/** Who adapts and sells at a store, beside the sample adapter. */
export const adaptersOf = ({ storeId }: Store) => {
  const place = stores.findIndex((store) => store.storeId === storeId)
  return [0, 1].map((index) => ({
    id: `${storeId}8${index}`,
    name: NAMES[(place * 2 + index) % NAMES.length]!,
  }))
}
