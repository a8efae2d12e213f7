import { ok, type Area } from './core.ts'
import { SAMPLE_ID_END } from './users.ts'

/** Managers prove with the end of their own ID number that it is they who hold the phone. */
export const idCheck: Area = () => ({
  'POST /assistive/adapt/checkHaveDocument': () => ok(),
  'POST /assistive/adapt/checkByDocument': ({ body }) => {
    const { documentNum } = body as { documentNum?: string }
    return ok({ documentNum: documentNum === SAMPLE_ID_END ? documentNum : '' })
  },
})
