/*
 * Fetches areas and stores from the back end as options for select fields. The region tree comes
 * whole in one request; streets, communities and stores are asked for by the id chosen above them.
 * Without that id the list is empty and no request goes out.
 */
import { api } from '@/api'
import type { Code, Id } from '@/records/codes'
import { optionsOf, type Option } from '@/records/options'
import { getCascader } from '@/utils/zones'
import { accepted } from './accepted'

/** Below them are streets and communities. */
const DISTRICT = 3
const STREET = 4

/** Every region as a tree for a `<SelectField>`, down to the districts; undefined when they did not come. */
export async function loadRegions(): Promise<Option<Id>[] | undefined> {
  const answer = await accepted(() => api.addStaff.getAreaAll())
  // Grade 3 stays and 4 goes; missing data leaves `regions` undefined, so no tree is built.
  const regions = answer?.data?.filter(({ zoneGrade }) => Number(zoneGrade) <= DISTRICT)
  const tree = regions && getCascader(regions, 'zoneId', 'zoneName', 'zoneGrade', 'zoneId', 'parentId')
  return tree as Option<Id>[] | undefined
}

const zonesOf = (zoneGrade: number) => async (parentId: Code) => {
  if (!parentId) return []
  const answer = await accepted(() => api.addStaff.getAreaByGrade({ parentId, zoneGrade }))
  return answer && optionsOf(answer.data, 'zoneName', 'zoneId')
}
export const loadStreets = zonesOf(STREET)
/**
 * Grade 5, asked for with a street's id as `parentId`.
 */
export const loadCommunities = zonesOf(STREET + 1)

export async function loadStores(zoneId: Code): Promise<Option<Id>[] | undefined> {
  if (!zoneId) return []
  const answer = await accepted(() => api.common.getStoreListNoAuth({ zoneIdList: [zoneId] }))
  return answer && optionsOf(answer.data, 'storeName', 'storeId')
}
