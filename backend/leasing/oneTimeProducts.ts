import { daysSince } from '../core.ts'
import type { Book } from './events.ts'
import { customersOf } from './customerGroups.ts'
import { categories, product } from './products.ts'
import type { WorkOrder } from './tables.ts'
import { executedOrders } from './visits.ts'

/** What is bought once can be bought again after so many days. */
const AGAIN_DAYS = 365

const isLongAgo = (time: string) => daysSince(time) > AGAIN_DAYS

/** How a customer stands with each product that is bought once, by the last adaptation and all configurations. */
const oneTimeProducts = (adaptation: WorkOrder | undefined, configurations: WorkOrder[]) =>
  categories
    .filter(({ trade }) => trade === 'once')
    .map(({ astId, astName }) => {
      const isAdvised = adaptation?.advice.some((one) => one.astId === astId && !one.choose)
      const buyTime = configurations.find(({ lines }) =>
        lines.some(({ astProductId }) => product(astProductId)!.astId === astId),
      )?.signOutTime
      if (buyTime) return { astName, buyTime, configSituation: isLongAgo(buyTime) ? '3' : '4' }
      return { astName, configSituation: isAdvised ? '2' : '1' }
    })

/** Customers who may buy such a product, for the first time or again. */
export const oneTimeBuyers = (book: Book, onlyAgain = false) =>
  customersOf(book, 'present')
    .map((row) => ({
      ...row,
      oneTimeAssistiveConfigSituationList: oneTimeProducts(
        executedOrders(book, String(row.custId), '1')[0],
        executedOrders(book, String(row.custId), '2'),
      ),
    }))
    .filter(({ oneTimeAssistiveConfigSituationList: products }) =>
      products.some(({ configSituation }) => (onlyAgain ? configSituation === '3' : configSituation !== '4')),
    )
