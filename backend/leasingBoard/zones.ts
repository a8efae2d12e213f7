/*
 * Finds the areas and stores that a user may choose from and counts customers in them by kind of
 * event. Each handler narrows storesFor(user) by the zones in the request, then derives areas from
 * the stores left or gathers the people who belong to them. FIGURES drives both counting handlers:
 * its when function gives the time that decides whether a customer counts, and its counts give the
 * names in the answer. The weekly split reads that same time again, so it relies on the people
 * having been filtered first.
 */
import { startOfPeriod } from '../care/period.ts'
import { ok, type Area, type Call } from '../core.ts'
import { areasAround, chosenStores, regionOf, storesFor, type Store, type Zone } from '../regions.ts'
import { isServed, leasingPeople, type Person } from './people.ts'

const PROVINCE = 1
const CITY = 2
const DISTRICT = 3

/**
 * Compares time texts, which works because year, month and day stand in that order. There is no
 * upper bound, and a missing time is never in the month.
 */
const isThisMonth = (time?: string) => !!time && time >= startOfPeriod(2)!

/** The four figures that are told area by area: when each counts a customer, and the names that their counts have. */
const FIGURES: Record<
  string,
  { when: (one: Person) => string | undefined; counts: Record<string, string[]> }
> = {
  1: {
    // The start is a bare date; the added hour gives it the same shape as the event times it is
    // compared and cut up with.
    when: ({ since }) => `${since} 09:00:00`,
    // who is only away for a while is still a customer
    counts: { num: [], effectiveNum: ['', '3', '4', '8', '10'], giveUpNum: ['6'] },
  },
  2: { when: ({ stopped }) => stopped?.time, counts: { num: [] } },
  3: {
    // Zero remaining days is not yet overdue. For this type only the presence of a time matters,
    // not its value.
    when: (one) => (isServed(one) && one.remainingDays < 0 ? `${one.since} 09:00:00` : undefined),
    counts: { num: [] },
  },
  4: {
    // Takes the first of the two events whose type is exactly 3, 4 or 5, so an away event of type
    // 10 is passed over and the stop is tried next.
    when: ({ away, stopped }) =>
      [away, stopped].find((event) => /^[345]$/.test(event?.reportType ?? ''))?.time,
    counts: { hospitalizationNum: ['3'], goOutNum: ['4'], deathNum: ['5'] },
  },
}
const OVERDUE = '3'

/**
 * Overdue customers count whatever their date, the others only within this month. An unknown type
 * yields no time and so counts nobody.
 */
const isCounted = (type: string) => (one: Person) => {
  const time = FIGURES[type]?.when(one)
  return type === OVERDUE ? !!time : isThisMonth(time)
}

/** An event counts under each name that is for its type; no types are all, "" is none. */
const countsOf = (type: string, people: Person[], prefix = '') =>
  Object.fromEntries(
    Object.entries(FIGURES[type]?.counts ?? {}).map(([name, events]) => {
      const found = people.filter(
        ({ stopped, away }) => !events.length || events.includes((stopped ?? away)?.reportType ?? ''),
      )
      // With the prefix 'total', effectiveNum becomes totalEffectiveNum; without one the name
      // stays as it is.
      return [prefix ? prefix + name[0]!.toUpperCase() + name.slice(1) : name, found.length]
    }),
  )

/**
 * Blocks of seven days from the first of the month, not calendar weeks: days 1 to 7 give 0, day 8
 * gives 1, and days 29 to 31 give 4.
 */
const weekOf = (time: string) => Math.floor((Number(time.slice(8, 10)) - 1) / 7)

/** Ways into the areas and stores of a manager, and monthly figures by area. */
export const leasingZones: Area = (world) => {
  const ADAPT = 'POST /assistive/adapt'
  // A grade counts from 1, hence the index one lower. The Set compares objects by identity, so
  // stores share an area only when areasAround hands back the same Zone object for both.
  const areas = (stores: Store[], grade: number): Zone[] => [
    ...new Set(stores.map(({ zoneId }) => areasAround(zoneId)[grade - 1]!)),
  ]
  const peopleIn = (stores: Store[]) => leasingPeople(world).filter(({ store }) => stores.includes(store))

  return {
    'POST /assistive/store/getRegion': ({ body, user }) => {
      const { zoneIdList, storeIdList } = body as { zoneIdList?: string[]; storeIdList?: string[] }
      const { name } = regionOf(
        chosenStores(storesFor(user), zoneIdList, storeIdList),
        zoneIdList,
        storeIdList,
      )
      return ok({ queryRegionName: name })
    },

    /** A province manager's own province, or the stores of a city with their sales. */
    [`${ADAPT}/queryCityInfoAll`]: ({ body, user }: Call) => {
      const { roleKey, tmpZoneId } = body as { roleKey: string; tmpZoneId?: string }
      const stores = chosenStores(storesFor(user), [tmpZoneId])
      if (roleKey === 'ast_sqjl') {
        const [province] = areas(stores, PROVINCE)
        return ok({ city: province?.zoneName, zoneId: province?.zoneId })
      }
      return ok({
        zoneData: stores.map((store, index) => {
          const sales = peopleIn([store]).flatMap((one) => one.sales)
          const since = (dateType: number) => sales.filter(({ time }) => time >= startOfPeriod(dateType)!)
          const yuan = (some: typeof sales) => some.reduce((all, sale) => all + sale.yuan, 0)
          // The target follows the store's position in this answer: 4000, 5500, 7000 and so on. A
          // narrower choice of stores can therefore change a store's target.
          const [targetPrice, curPrice] = [4000 + index * 1500, yuan(since(2))]
          return {
            ...store,
            targetPrice,
            curPrice,
            curPerson: since(2).length,
            weekPrice: yuan(since(1)),
            weekPerson: since(1).length,
            pricePie: [
              { name: '已完成', value: curPrice },
              { name: '未完成', value: Math.max(0, targetPrice - curPrice) },
            ],
          }
        }),
      })
    },

    [`${ADAPT}/queryCityAuth`]: ({ user }: Call) => {
      const stores = storesFor(user)
      return ok({
        province: areas(stores, PROVINCE),
        city: areas(stores, CITY),
        region: areas(stores, DISTRICT),
      })
    },
    [`${ADAPT}/queryCityByParent`]: ({ body, user }: Call) => {
      const { parentId } = body as { parentId: string | null }
      // One level below the parent: a parent with one entry in areasAround gives 2, cities, and
      // one with two entries gives 3, districts. Without a parent the cities are listed.
      const grade = parentId ? areasAround(String(parentId)).length + 1 : CITY
      return ok(areas(chosenStores(storesFor(user), [parentId]), grade))
    },
    [`${ADAPT}/queryDetailByCity`]: ({ body, user }: Call) => {
      const { type, pZoneId, cZoneId, rZoneId } = body as Record<string, string>
      // The narrowest zone given wins: district, then city, then province.
      const stores = chosenStores(storesFor(user), [rZoneId ?? cZoneId ?? pZoneId])
      return ok(
        areas(stores, DISTRICT).map(({ zoneId, zoneName }) => ({
          zoneId,
          zoneName,
          num: peopleIn(chosenStores(stores, [zoneId])).filter(isCounted(type!)).length,
        })),
      )
    },
    [`${ADAPT}/queryWeekDetailByCity`]: ({ body, user }: Call) => {
      const { type, zoneId } = body as { type: string; zoneId: string }
      return ok(
        chosenStores(storesFor(user), [zoneId]).map((store) => {
          // This filter leaves only people for whom when gives a time, which the weekly split
          // below depends on. For an unknown type the list is empty, so FIGURES is never read
          // there.
          const people = peopleIn([store]).filter(isCounted(type))
          // Day 31 is put in whatever the month, so there are five slots each time; in a February
          // of 28 days the last one stays at zero.
          const weeks = weekOf(`${startOfPeriod(2)!.slice(0, 8)}31`) + 1
          return {
            zoneName: store.storeName,
            ...countsOf(type, people, 'total'),
            ...(type !== OVERDUE && {
              week: Array.from({ length: weeks }, (_, week) =>
                countsOf(
                  type,
                  people.filter((one) => weekOf(FIGURES[type]!.when(one)!) === week),
                ),
              ),
            }),
          }
        }),
      )
    },
  }
}
