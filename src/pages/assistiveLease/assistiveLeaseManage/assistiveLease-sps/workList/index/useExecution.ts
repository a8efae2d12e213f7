/*
 * Decides which page an order opens and what must be settled first. Recyclings go straight to
 * `signIn`; the others are checked for being overdue, and an overdue one leads to its own page
 * instead. An adaptation then opens at once, while a configuration also needs the customer's
 * adaptations finished and its devices bound.
 */
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { rowsOf } from '@/flows/listTells'
import { useOwedSurveys } from '@/flows/sign/owedSurveys'
import { masked, notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { sameCode } from '@/records/codes'
import { RENEWED_LEASE } from '@/records/leasing/configuration'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'

const ADAPTATION = 1
const CONFIGURATION = 2
const RECYCLING = 3

/** Opens the page on which an order is carried out, once nothing has to come first. `signIn` begins a recycling. */
export function useExecution(signIn: (order: ServiceWorkOrder) => void) {
  const page = usePage()
  useOwedSurveys()

  // The three fields both pages need, so a row found by the search for unfinished adaptations can
  // be opened like the order itself.
  type Opened = Pick<ServiceWorkOrder, 'workOrderId' | 'implStatus' | 'custId'>
  const openAdaptation = ({ workOrderId, implStatus, custId }: Opened) =>
    page.openPage('/pages/aptamerManage/executeInfo', { workOrderId, implStatus, custId })
  const openConfiguration = ({ workOrderId, implStatus, custId }: Opened) =>
    page.openPage('/pages/configurationManage/executeInfo', { workOrderId, implStatus, custId })

  /** A check that fails holds nobody up. */
  const isOverdue = ({ workOrderId }: ServiceWorkOrder) =>
    masked('加载中', () => api.overdue.checkOrderOverdue(workOrderId)).then(
      ({ code, data }) => code === 200 && data === false,
      () => {
        notice('校验失败')
        return false
      },
    )

  /** The devices of a configuration come from its sale request; that of a renewed lease are there. */
  async function hasDevices({
    alloServiceType,
    sysSaleOrder,
    workOrderId,
    bindFlag,
    custId,
  }: ServiceWorkOrder) {
    if (sameCode(alloServiceType, RENEWED_LEASE)) return true
    // Missing numbers are sent as empty strings, and `bindFlag` travels as `saleOrderId`. If the
    // request is not accepted, the result is falsy and the configuration stays closed.
    const saleOrderNum = sysSaleOrder?.saleOrderNum ?? ''
    const binding = { saleOrderNum, workOrderId, saleOrderId: bindFlag ?? '', custId }
    return masked('加载中', () => accepted(() => api.workList.updateConfigWorkOrder(binding)))
  }

  async function configure(order: ServiceWorkOrder) {
    const unfinished = { custId: order.custId, workOrderStatus: '1' }
    const answer = await masked('加载中', () =>
      accepted(() => api.workList.selectBizCustomerAdaptList(unfinished)),
    )
    // When the search itself fails, nothing opens, since an unfinished adaptation cannot be ruled
    // out.
    if (!answer) return
    const [adaptation] = rowsOf(answer)
    // The first unfinished adaptation blocks the configuration. Confirming opens that adaptation,
    // cancelling opens nothing, and the configuration has to be started again afterwards.
    if (adaptation) {
      const message = '您有一个适配单未完成，请先完成该客户的适配单。'
      if (await page.ask({ message, confirm: '确认', cancel: '取消', warn: true }))
        await openAdaptation(adaptation)
    } else if (await hasDevices(order)) await openConfiguration(order)
  }

  /** `tab` is the one that shows. */
  return async function execute(order: ServiceWorkOrder, tab: number): Promise<void> {
    const { workOrderId, workOrderType } = order
    if (sameCode(workOrderType, RECYCLING)) return signIn(order)
    // Overdue means code 200 with `data` false; true, null or another code lets the order pass.
    if (await isOverdue(order)) {
      notice('工单已逾期，请前往处理逾期')
      // `type` is the tab that shows, not the type of the order.
      await page.openPage('/pages/assistiveManage/overdue', { workOrderId, type: tab })
    } else if (sameCode(workOrderType, ADAPTATION)) await openAdaptation(order)
    else if (sameCode(workOrderType, CONFIGURATION)) await configure(order)
  }
}
