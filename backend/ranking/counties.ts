import type { SysDeptExt } from '../../src/records/ranking/sysDeptExt.ts'
import { areasAround, stores, type Store } from '../regions.ts'

const SUMS = ['careCustomerNum', 'addCareCustomerNum', 'bizCustomerNum', 'addBizCustomerNum'] as const

/** An area is the sum of what lies in it, and has no rank. */
function areaOf(zoneName: string, children: SysDeptExt[]): SysDeptExt {
  const sums = SUMS.map((name) => [name, children.reduce((sum, child) => sum + Number(child[name] || 0), 0)])
  return { zoneName, ...Object.fromEntries(sums), children }
}

const grouped = <Entry>(entries: Entry[], nameOf: (entry: Entry) => string) =>
  [...new Set(entries.map(nameOf))].map(
    (name) => [name, entries.filter((entry) => nameOf(entry) === name)] as const,
  )

/** All stores, by city and district. A city's district of its own name stands for the whole city. */
export function countyTree(rowOf: (store: Store) => SysDeptExt): SysDeptExt[] {
  const cityOf = ({ zoneId }: Store) => {
    const [province, city] = areasAround(zoneId)
    return city!.zoneName === '市辖区' ? province!.zoneName : city!.zoneName
  }
  const districtOf = ({ zoneId }: Store) => areasAround(zoneId).at(-1)!.zoneName
  return grouped(stores, cityOf).map(([city, inCity]) =>
    areaOf(
      city,
      grouped(inCity, districtOf).map(([district, inDistrict]) => areaOf(district, inDistrict.map(rowOf))),
    ),
  )
}
