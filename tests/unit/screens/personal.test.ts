/** What every user has: the assistant. */
import { openScreens } from './phone'

openScreens({
  '/pages/IntelligentQA/index': { as: 16 },
})
