import { ok, type Area, type World } from '../core.ts'

/** The customers, of any line, who have answered the needs survey. */
export const surveys = (_world: World) => new Set<string>()

export const surveyState: Area = (world) => ({
  'POST /valuation/valuationCustomer/getCustInvestigateState': ({ body }) =>
    ok(world.use(surveys).has(String((body as { custId?: string }).custId))),
})
