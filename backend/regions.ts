import type { SampleUser } from './users.ts'

/** Where the provider works: administrative areas, and its stores in them. */
export interface Zone {
  zoneId: string
  zoneName: string
  /** 1 province, 2 city, 3 district, 4 street, 5 community */
  zoneGrade: number
  parentId: string
}

export interface Store {
  storeId: string
  storeName: string
  zoneId: string
}

type ZoneRow = [zoneId: string, zoneName: string, zoneGrade: number, parentId: string]

const rows: ZoneRow[] = [
  ['310000', '上海市', 1, '0'],
  ['310100', '市辖区', 2, '310000'],
  ['310106', '静安区', 3, '310100'],
  ['310105', '长宁区', 3, '310100'],
  ['310115', '浦东新区', 3, '310100'],
  ['310106001', '康宁街道', 4, '310106'],
  ['310106001001', '康宁一村', 5, '310106001'],
  ['310106001002', '康宁二村', 5, '310106001'],
  ['310105001', '安泰路街道', 4, '310105'],
  ['310105001001', '安泰新村', 5, '310105001'],
  ['310115001', '张江镇', 4, '310115'],
  ['320000', '江苏省', 1, '0'],
  ['320500', '苏州市', 2, '320000'],
  ['320508', '姑苏区', 3, '320500'],
  ['320506', '吴中区', 3, '320500'],
  ['320100', '南京市', 2, '320000'],
  ['320104', '秦淮区', 3, '320100'],
  ['330000', '浙江省', 1, '0'],
  ['330100', '杭州市', 2, '330000'],
  ['330106', '西湖区', 3, '330100'],
]

export const zones: Zone[] = rows.map(([zoneId, zoneName, zoneGrade, parentId]) => ({
  zoneId,
  zoneName,
  zoneGrade,
  parentId,
}))

/** Ids of stores are longer than those of zones: that is how a list of ids tells what it holds. */
export const stores: Store[] = (
  [
    ['3101060501', '静安康宁站', '310106'],
    ['3101060502', '静安福寿站', '310106'],
    ['3101050501', '长宁安泰站', '310105'],
    ['3101150501', '浦东张江站', '310115'],
    ['3101150502', '浦东陆家嘴世纪大道综合为老服务站', '310115'],
    ['3205080501', '姑苏平江站', '320508'],
    ['3205080502', '姑苏沧浪站', '320508'],
    ['3205060501', '吴中木渎站', '320506'],
    ['3201040501', '秦淮夫子庙站', '320104'],
    ['3301060501', '西湖文新站', '330106'],
  ] as const
).map(([storeId, storeName, zoneId]) => ({ storeId, storeName, zoneId }))

const zone = (zoneId: unknown) => zones.find((one) => one.zoneId === String(zoneId))

/** An area and those around it, the widest first. */
export const areasAround = (zoneId: string): Zone[] => {
  const area = zone(zoneId)
  return area ? [...areasAround(area.parentId), area] : []
}

const isWithin = (store: Store, zoneId: string) =>
  areasAround(store.zoneId).some((area) => area.zoneId === zoneId)

/** The area for which a role answers; the others work for the stores of Jing'an and Changning. */
const REALMS: Record<string, string> = {
  ast_sqjl: '320000',
  ast_csfzr: '320500',
  ast_qyjl: '310106',
}

/** The stores that an account sees. */
export function storesFor({ maxRoleKey }: Pick<SampleUser, 'maxRoleKey'>): Store[] {
  if (maxRoleKey === 'ast_zjl') return stores
  const realm = REALMS[maxRoleKey]
  return realm ? stores.filter((store) => isWithin(store, realm)) : stores.slice(0, 3)
}

/** Of these stores the ones that were asked for, by their own ids or by areas; all of them without any. */
export function chosenStores(from: Store[], zoneIds: unknown[] = [], storeIds: unknown[] = []): Store[] {
  const given = (ids: unknown[]) => ids.filter((id) => id != null && id !== '').map(String)
  const [areas, own] = [given(zoneIds), given(storeIds)]
  return from.filter(
    (store) =>
      (!own.length || own.includes(store.storeId)) &&
      (!areas.length || areas.some((zoneId) => isWithin(store, zoneId))),
  )
}

/** How the area of these stores is called, and the ids that stand for it: the one asked for, or the smallest around all. */
export function regionOf(from: Store[], zoneIds: unknown[] = [], storeIds: unknown[] = []) {
  if (storeIds.length)
    return { name: from.map(({ storeName }) => storeName).join('、'), ids: storeIds.join(',') }
  const around = from.map((store) => areasAround(store.zoneId))
  const wanted = around.flatMap((path) => path.filter(({ zoneId }) => zoneIds.includes(zoneId)))
  const shared = around[0]?.findLast((area) => around.every((path) => path.includes(area)))
  const provinces = around.map((path) => path[0]!)
  const areas = [...new Set(wanted.length ? wanted : shared ? [shared] : provinces)]
  return {
    name: areas.map(({ zoneName }) => zoneName).join('、'),
    ids: areas.map(({ zoneId }) => zoneId).join(','),
  }
}

interface RegionNode {
  zoneId: string
  showId: string
  showName: string
  storeId?: string
  storeName?: string
  children?: RegionNode[]
}

/** Stores under their areas, each with the figures of all the stores below it. */
export function regionTree<F extends object>(
  from: Store[],
  figures: (stores: Store[]) => F,
  above: Zone[] = [],
): (RegionNode & F)[] {
  const areas = new Map<string, Store[]>()
  const here: Store[] = []
  for (const store of from) {
    const area = areasAround(store.zoneId)[above.length]
    if (area) areas.set(area.zoneId, [...(areas.get(area.zoneId) ?? []), store])
    else here.push(store)
  }
  return [
    ...[...areas].map(([zoneId, below]) => {
      const area = zone(zoneId)!
      return {
        zoneId,
        showId: zoneId.replace(/(00)+$/, ''),
        showName: area.zoneName,
        ...figures(below),
        children: regionTree(below, figures, [...above, area]),
      }
    }),
    ...here.map((store) => ({ ...store, showId: '', showName: store.storeName, ...figures([store]) })),
  ]
}
