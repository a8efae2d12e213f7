import { categories, product } from './products.ts'
import type { WorkOrder } from './tables.ts'

/** What is bought once can be bought again after so many days. */
const AGAIN_DAYS = 365

const isLongAgo = (time: string) =>
  Date.now() - new Date(time.replace(' ', 'T')).getTime() > AGAIN_DAYS * 86_400_000

/** How a customer stands with each product that is bought once, by the last adaptation and all configurations. */
export const oneTimeProducts = (adaptation: WorkOrder | undefined, configurations: WorkOrder[]) =>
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
