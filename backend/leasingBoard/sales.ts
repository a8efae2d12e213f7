/*
 * Turns customers' sales into the board's figures: per product, for one product named in the
 * query, month by month, and as points. The shared handlers asked and drill supply the people and
 * the period test, and steadyFigures, onceFigures and pointFigures reduce those to one flat object
 * of numbers. A category's trade decides which product calculation its row in the lists gets. The
 * figures are worked out from the people's sales on request; only the lookup from product to trade
 * is built once, at load.
 */
import { daysSince, ok, type Area } from '../core.ts'
import { pointsOf } from '../leasing/points.ts'
import { categories } from '../leasing/products.ts'
import { leasingBoardHandlers, type Asked } from './ask.ts'
import { history } from './customers.ts'
import { buysSteadily, hasBought, isServed, type Person, type Sale } from './people.ts'

/**
 * Rounds to one decimal by scaling to thousandths first: 1 of 3 gives 333.3, rounded to 333, then
 * "33.3%". An empty whole gives "0%" instead of a division by zero, and the cap holds because part
 * need not be a subset of whole.
 */
const percent = (part: number, whole: number) =>
  `${whole ? Math.min(100, Math.round((1000 * part) / whole) / 10) : 0}%`

/** So long after the last purchase a steady customer counts as lost; a one-time device can be had again after a year. */
const LOST = 45
const AGAIN = 300

const salesOf = (people: Person[], astId: string, isWanted: (sale: Sale) => boolean) =>
  people.flatMap(({ sales }) => sales.filter((sale) => sale.astId === astId && isWanted(sale)))

/** What is bought month by month. */
function steadyFigures(people: Person[], astId: string, isInPeriod: Asked['isInPeriod']) {
  // The expected buyers: served, buying steadily and adapted to this product. The period plays no
  // part here, so this stays the same base whichever period is asked for.
  const buyers = people.filter((one) => isServed(one) && buysSteadily(one) && one.adapted.includes(astId))
  const isRecent = (sale: Sale) => isInPeriod(sale.time)
  // Drawn from all people, not from buyers, so a customer who is no longer served still counts.
  // With 5 bought and 4 buyers the rate is capped at 100%.
  const bought = people.filter((one) => hasBought(one, astId, isRecent))
  const sold = salesOf(people, astId, isRecent)
  // An interruption needs some earlier purchase and none within LOST days: a last sale 44 days ago
  // still counts as steady, one 45 days ago as interrupted. Someone who never bought is not
  // interrupted.
  return {
    purchasedCustNum: bought.length,
    soldAlreadyCustNum: bought.length,
    needPurchasedCustNum: buyers.length,
    purchaseInterruptionCustNum: buyers.filter(
      (one) => hasBought(one, astId) && !hasBought(one, astId, ({ time }) => daysSince(time) < LOST),
    ).length,
    purchasedCompletionRate: percent(bought.length, buyers.length),
    salesAmountCompleteRate: percent(bought.length, buyers.length),
    salesVolumes: sold.reduce((all, { num }) => all + num, 0),
    salesAmount: sold.reduce((all, { yuan }) => all + yuan, 0),
  }
}

/** What is bought once. */
function onceFigures(people: Person[], astId: string, isInPeriod: Asked['isInPeriod']) {
  const served = people.filter((one) => isServed(one))
  const isRecent = (sale: Sale) => isInPeriod(sale.time)
  // Looks at purchases of any date, so one old sale takes a customer out of this count even when
  // it lies outside the period.
  const adapted = served.filter((one) => one.adapted.includes(astId) && !hasBought(one, astId)).length
  const sold = salesOf(people, astId, isRecent)
  // The repeat count asks for any sale older than AGAIN days, while the recommended count takes
  // served customers who are neither adapted to the product nor have ever bought it. That makes
  // the adapted and the recommended counts disjoint.
  return {
    soldAlreadyCustNum: people.filter((one) => hasBought(one, astId, isRecent)).length,
    adaptedNoPurchasingNum: adapted,
    adaptedNoPurchasingCustNum: adapted,
    canRepeatPurchaseCustNum: served.filter((one) =>
      hasBought(one, astId, ({ time }) => daysSince(time) > AGAIN),
    ).length,
    recommendedCustNum: served.filter((one) => !one.adapted.includes(astId) && !hasBought(one, astId)).length,
    salesVolumes: sold.reduce((all, { num }) => all + num, 0),
    salesAmount: sold.reduce((all, { yuan }) => all + yuan, 0),
  }
}

const tradeOf = Object.fromEntries(categories.map(({ astId, trade }) => [astId, trade]))

/** Some roles' boards read the same points under the names of buyers. */
function pointFigures(people: Person[], isInPeriod: Asked['isInPeriod']) {
  const sales = people.flatMap((one) => one.sales.filter(({ time }) => isInPeriod(time)))
  const points = (trade: string) => pointsOf(sales.filter(({ astId }) => tradeOf[astId] === trade))
  // The total is the sum of these three, so a sale whose product has no category, or one of
  // another trade, adds nothing to any figure.
  const [once, steady, lease] = [points('once'), points('steady'), points('lease')]
  return {
    allPoints: once + steady + lease,
    numberOfOneTimeProductPoints: once,
    numberOfOneTimeProductBuyers: once,
    numberOfContinuousProductPoints: steady,
    numberOfContinuousProductBuyers: steady,
    numberOfLeaseProductPoints: lease,
    numberOfLeaseProductBuyers: lease,
  }
}

/** What was bought, and the points that it earned. */
export const leasingSales: Area = (world) => {
  const { asked, drill } = leasingBoardHandlers(world)
  const ADAPT = 'POST /assistive/adapt'

  const products = (trade: string, figures: typeof steadyFigures | typeof onceFigures) =>
    asked(({ people, isInPeriod }) =>
      categories
        .filter((one) => one.trade === trade)
        .map(({ astId, astName }) => ({ id: astId, astName, ...figures(people, astId, isInPeriod) })),
    )
  const idOf = ({ query }: Asked) => categories.find(({ astName }) => astName === query.astName)?.astId ?? ''
  // One builder serves both trades. The count and the test for who is meant must use the same
  // product and period, or the customers picked out would not fit the purchases counted.
  const product = (figures: typeof steadyFigures | typeof onceFigures) =>
    drill((ask) => ({
      count: (people) => figures(people, idOf(ask), ask.isInPeriod),
      isMeant: (one) => hasBought(one, idOf(ask), ({ time }) => ask.isInPeriod(time)),
    }))
  // Adds up units, not yuan. A sale belongs to a month when its time text begins with that month,
  // so the chosen period has no influence on this line.
  const sold = asked((ask) => ({
    baseLineDtoList: history((month) =>
      salesOf(ask.people, idOf(ask), ({ time }) => time.startsWith(month)).reduce(
        (all, { num }) => all + num,
        0,
      ),
    ),
  }))

  return {
    [`${ADAPT}/leaderHomeContinuous`]: products('steady', steadyFigures),
    [`${ADAPT}/leaderHomeOneTime`]: products('once', onceFigures),
    [`${ADAPT}/leaderHomeContinuousCustNum`]: product(steadyFigures),
    [`${ADAPT}/leaderHomeOneTimeCustNum`]: product(onceFigures),
    [`${ADAPT}/leaderHomeContinuousCustNumLine`]: sold,
    [`${ADAPT}/leaderHomeOneTimesCustNumLine`]: sold,
    'POST /assistive/assistive/getAssistiveWithAuth': ({ body }) => {
      const { purchaseType } = body as { purchaseType?: string }
      // Only the text '2' asks for steady products; any other value, or none, gets those bought
      // once.
      const trade = purchaseType === '2' ? 'steady' : 'once'
      return ok(
        categories.filter((one) => one.trade === trade).map(({ astId, astName }) => ({ astId, astName })),
      )
    },

    [`${ADAPT}/leaderHomePagePoints`]: drill(({ isInPeriod }) => ({
      count: (people) => pointFigures(people, isInPeriod),
      isMeant: (one) => one.sales.some(({ time }) => isInPeriod(time)),
    })),
    [`${ADAPT}/leaderHomePagePointsLine`]: asked(({ people }) =>
      history((month) =>
        pointsOf(people.flatMap(({ sales }) => sales.filter(({ time }) => time.startsWith(month)))),
      ),
    ),
  }
}
