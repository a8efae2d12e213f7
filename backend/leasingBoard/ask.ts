import { isWithin, type Period } from '../care/period.ts'
import { dayText, ok, type Call, type Handler, type World } from '../core.ts'
import { chosenStores, regionTree, storesFor, type Store } from '../regions.ts'
import { cardOf } from './cards.ts'
import { leasingPeople, type Person } from './people.ts'

/** What the boards' requests have in common. Empty fields filter nothing. */
export interface LeasingQuery extends Period {
  zoneId?: string
  storeId?: string
  /** By region; otherwise by adapter. */
  zjlPage?: boolean
  disabilityGrade?: string
  insuredType?: string
  reportType?: string
  custName?: string
  aptamerUserName?: string
  astName?: string
}

export interface Asked {
  query: LeasingQuery
  stores: Store[]
  people: Person[]
  isInPeriod: (time: string) => boolean
}

export function leasingBoardHandlers(world: World) {
  const read = ({ body, user }: Call): Asked => {
    const query = Object(body) as LeasingQuery
    const stores = chosenStores(storesFor(user), [query.zoneId], [query.storeId])
    const { disabilityGrade, insuredType, custName, aptamerUserName } = query
    return {
      query,
      stores,
      people: leasingPeople(world).filter(
        (one) =>
          !((query.startTime ?? '') > `${dayText()} 23:59:59`) && // of days to come nothing is known
          stores.includes(one.store) &&
          (!disabilityGrade || one.grade === String(disabilityGrade)) &&
          (!insuredType || one.insuredType === String(insuredType)) &&
          (!custName || one.custName.includes(custName)) &&
          (!aptamerUserName || one.staff.name.includes(aptamerUserName)),
      ),
      // without any period all times count
      isInPeriod: (time) => isWithin(time, query),
    }
  }

  const asked =
    (answer: (asked: Asked) => unknown): Handler =>
    (call) =>
      ok(answer(read(call)))

  /**
   * Figures with what lies below them: regions and stores, or the adapters with their customers. `count` gives the
   * figures of some people, `isMeant` tells the customers who stand behind them.
   */
  const drill = (
    of: (asked: Asked) => {
      count: (people: Person[]) => object
      isMeant: (person: Person) => boolean
    },
  ) =>
    asked((ask) => {
      const { query, stores, people } = ask
      const { count, isMeant } = of(ask)
      const staff = [...new Map(people.map((one) => [one.staff.id, one.staff])).values()]
      return {
        ...count(people),
        children: query.zjlPage
          ? regionTree(stores, (below) => count(people.filter((one) => below.includes(one.store))))
          : staff.flatMap(({ id, name }) => {
              const own = people.filter((one) => one.staff.id === id)
              const figures = count(own)
              // who has customers in any column is there, so that each column sums up to the store's
              if (!Object.values(figures).some((value) => value > 0)) return []
              const custInfoDtoList = own.filter(isMeant).map((one) => cardOf(one))
              return { aptamerUserId: id, aptamerUserName: name, ...figures, custInfoDtoList }
            }),
      }
    })

  return { asked, drill }
}
