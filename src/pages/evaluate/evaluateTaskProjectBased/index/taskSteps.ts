import { api } from '@/api'
import { listHas, listLacks } from '@/flows/listTells'
import { takeStep } from '@/flows/steps/takeStep'
import type { Page } from '@/platform/pages'
import { sexName, TAKEN, type ValuationCustomer } from '@/records/evaluation/customer'

const { addProjectWorkOrderFromApp, getCustomerList, giveUpCustomer, transferProjectCustomer } =
  api.evaluateTaskProjectBased

/** By what a person is looked up in a tab. */
function inTab(type: '0' | '1', { id, projectId, name, documentNum }: ValuationCustomer) {
  const filter = { projectId, nameOrDocumentNum: documentNum?.slice(-4) || name, type }
  const idOf = (row: ValuationCustomer) => row.id
  return [getCustomerList({ ...filter, pageNum: 1, pageSize: 100 }), id, idOf] as const
}

/** Whether a colleague has the person: a tab need not tell whose the people under way are. */
async function isTaken({ projectId, name, documentNum = '', sex }: ValuationCustomer) {
  const person = { projectId, name, documentNum, sex: sexName(sex), isApp: true } as const
  return (await api.evaluateExecuteProjectBased.addIdentifyIdCardNew(person)).code === TAKEN
}

async function isClaimed(row: ValuationCustomer) {
  const isUnderWay = await listHas(...inTab('1', row))
  return isUnderWay && !(await isTaken(row))
}

async function isHandedOver(row: ValuationCustomer) {
  const isGone = await listLacks(...inTab('1', row))
  return isGone === false ? isTaken(row) : isGone
}

async function isStopped(row: ValuationCustomer) {
  const isGone = await listLacks(...inTab('0', row))
  return isGone && !(await isTaken(row))
}

/** What an evaluator does with the people of a project. */
export const taskSteps = (page: Page) => ({
  async claim(row: ValuationCustomer) {
    const { id: custId, projectId } = row
    if (!(await page.ask({ title: '提示', message: '是否领取？', confirm: '领取', cancel: '取消' }))) return
    await takeStep({
      about: `evaluation/${custId}/claim`,
      maskText: '领取中',
      send: () => addProjectWorkOrderFromApp({ projectId, custId }),
      holds: () => isClaimed(row),
      text: '领取成功',
      refusal: '领取失败',
    })
  },

  async handOver(row: ValuationCustomer) {
    const question = { title: '提示', message: '确定移交任务？', confirm: '移交', cancel: '取消' }
    if (!(await page.ask(question))) return
    await takeStep({
      about: `evaluation/${row.id}/handOver`,
      maskText: '移交中',
      send: () => transferProjectCustomer({ workOrderId: row.workOrderId! }),
      holds: () => isHandedOver(row),
      text: '移交成功',
      refusal: '移交失败',
    })
  },

  stop: async (row: ValuationCustomer, abandonReason: string) =>
    (await takeStep({
      about: `evaluation/${row.id}/stop`,
      send: () => giveUpCustomer({ id: row.id, abandonReason }),
      holds: () => isStopped(row),
      text: (answer) => (answer ? '提交成功' : '评估已终止'),
      refusal: '提交失败',
    })) === 'done',
})
