import { shallowRef } from 'vue'
import { accepted } from '@/flows/accepted'
import { useZoneLevels } from '@/flows/useZoneLevels'
import { loadRegions, loadStores } from '@/flows/zoneLists'
import { sameCode, type Code, type Id } from '@/records/codes'
import type { CrmCustomer } from '@/records/crm/crmCustomer'
import { optionsOf, pathTo, type Option } from '@/records/options'
import type { StaffUser } from '@/records/staffUser'
import type { ApiResult } from '@/utils/request'
import type { CrmVariant } from '../variant'

type Recorded = Pick<CrmCustomer, 'zoneId' | 'zoneName' | 'storeId' | 'storeName'>
export type PlaceField = 'zoneId' | 'storeId' | 'followerId'

/** Where a customer belongs: a region, a store of it where the customer has one, and who there follows up. */
export function usePlace({ orders, roleKeyList }: CrmVariant) {
  let regions: Promise<Option<Id>[] | undefined> | undefined
  async function regionTree() {
    const tree = await (regions ??= loadRegions())
    if (!tree) regions = undefined
    return tree
  }
  const staffBy = (request: (place: Code) => Promise<ApiResult<StaffUser[]>>) => async (place: Code) => {
    const answer = place ? await accepted(() => request(place)) : undefined
    return optionsOf(answer?.data, 'nickName', 'userId')
  }

  type Level = { field: PlaceField; load: (parent: Code) => Promise<Option[] | undefined> }
  const region: Level = { field: 'zoneId', load: regionTree }
  const store: Level = { field: 'storeId', load: loadStores }
  const KINDS = {
    byStore: [
      region,
      store,
      {
        field: 'followerId',
        load: staffBy((storeId) => orders.queryUserListByStoreIds({ roleKeyList, storeId })),
      },
    ],
    byRegion: [
      region,
      {
        field: 'followerId',
        load: staffBy((zoneId) => orders.getUserByZoneIds({ roleKeyList, zoneIdList: [zoneId] })),
      },
    ],
    /** Who follows the customer up stands. */
    settled: [region, store],
    regionAlone: [region],
  } satisfies Record<string, Level[]>

  function make(kind: keyof typeof KINDS) {
    const fields: Level[] = KINDS[kind]
    const zones = useZoneLevels(
      fields.map(({ field }) => field),
      (level, parent) => fields[level]!.load(parent),
    )
    return { ...zones, begun: zones.offer(0) }
  }
  const zones = shallowRef(make('byRegion'))
  const indexOf = (field: PlaceField) => zones.value.levels.findIndex(({ label }) => label === field)
  const level = (field: PlaceField) => zones.value.levels[indexOf(field)]
  const valueOf = (field: PlaceField): Id => level(field)?.value ?? ''
  /** What the record names, whatever the lists hold now. */
  let recorded: Recorded = {}

  return {
    /** Begins anew, for another kind of customer. */
    begin: (kind: keyof typeof KINDS) => void (zones.value = make(kind)),
    /** Shows what a record says. */
    async preset(record: Recorded) {
      recorded = record
      const { zoneId = '', storeId = '' } = record
      const { begun, offer } = zones.value
      level('zoneId')!.value = zoneId
      const own = level('storeId')
      if (own) own.value = storeId
      await begun
      if (!own || !zoneId) return
      await offer(1, zoneId)
    },
    level,
    choose: (field: PlaceField, value: Code) => zones.value.choose(indexOf(field), value),
    /** For a list that did not come. */
    load: (field: PlaceField) => level(field)?.options.length || zones.value.offerAgain(indexOf(field)),
    valueOf,
    nameOf(field: 'zoneId' | 'storeId') {
      const name = field === 'zoneId' ? recorded.zoneName : recorded.storeName
      const chosen = pathTo(level(field)?.options ?? [], valueOf(field)).at(-1)
      return chosen?.text ?? (sameCode(valueOf(field), recorded[field]) ? name : undefined)
    },
  }
}

export type PlaceFields = ReturnType<typeof usePlace>
