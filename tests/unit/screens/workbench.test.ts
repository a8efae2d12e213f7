/** The workbench: tasks, and the follow-ups of colleagues' orders. */
import { openScreens } from './phone'

const manager = { as: 7 }

openScreens({
  '/pages/workBench/publishTask/selectStaff': manager,
})
