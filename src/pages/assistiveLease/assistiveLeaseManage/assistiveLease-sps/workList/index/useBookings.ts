/*
 * Carries the actions on a work list row: each asks through a dialog or question, sends one step
 * and, where the order leaves the tab, drops the row. Booking and moving part ways by order type.
 * Where a step has a `holds`, that check asks whether the change already stands at the back end.
 * The dialogs are reached through template refs, so they must be mounted before an action runs.
 */
import { useTemplateRef } from 'vue'
import { api } from '@/api'
import type ReasonDialog from '@/components/dialogs/ReasonDialog.vue'
import type TimeDialog from '@/components/dialogs/TimeDialog.vue'
import { forgetLifeData } from '@/flows/care/lifeData'
import { bookAtHome } from '@/flows/leasing/bookAtHome'
import { hasGivenUp, isBookedAt } from '@/flows/leasing/bookedVisits'
import { isOffWorkList } from '@/flows/leasing/findOnWorkList'
import { BY_PHONE, wayQuestion } from '@/flows/leasing/timeQuestions'
import { takeStep, type Step } from '@/flows/steps/takeStep'
import type { PagedRows } from '@/flows/usePagedList'
import { usePage } from '@/platform/pages'
import { labelOf, sameCode } from '@/records/codes'
import { WORK_ORDER_TYPES, type ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'
import { adaptationTime, configurationTime, recyclingTime } from './timeChanges'
import { TO_BOOK, TO_CONFIRM } from './workTabs'

const ADAPTATION = 1

/**
 * Books visits of the work list, moves them, gives them up and deletes them. The page places a `<TimeDialog>` for each of
 * the refs `booking`, `moving` and `fetching`, for each keeps what was typed last, and `<ReasonDialog ref="reason" />`.
 */
export function useBookings(list: PagedRows<ServiceWorkOrder>) {
  const page = usePage()
  const timeDialog = (name: string) => useTemplateRef<InstanceType<typeof TimeDialog>>(name)
  const [booking, moving, fetching] = [timeDialog('booking'), timeDialog('moving'), timeDialog('fetching')]
  const reasonDialog = useTemplateRef<InstanceType<typeof ReasonDialog>>('reason')

  // Turns the outcome of a step into the yes or no that a dialog's submit returns; anything but
  // 'done' is a no.
  const isDone = async (step: Step) => (await takeStep(step)) === 'done'

  /** The order leaves this tab, and unsaved vital signs of its customer belong to a visit that is no more. */
  function leaves(order: ServiceWorkOrder) {
    forgetLifeData({ careCustName: order.custName })
    list.drop(order)
  }

  // Set once a booking has gone through. The next dialog then opens with an empty time, while
  // after a failed or abandoned one the preset is undefined and the typed time stays.
  let isTimeUsed = false

  /** An online order is confirmed at its own time, at home; others can also be adapted by phone. */
  function bookAdaptation(order: ServiceWorkOrder) {
    const { custId, workOrderId, implStatus } = order
    const receivingOrderId = order.receivingOrderId ?? ''
    const preset = isTimeUsed ? '' : undefined
    // Used up at opening, so the time is cleared once for each successful booking.
    isTimeUsed = false
    booking.value!.open({
      title: '预约登记',
      label: order.custName,
      preset: receivingOrderId ? (order.appointTime ?? '') : preset,
      choice: receivingOrderId ? undefined : wayQuestion,
      async submit(time, way) {
        // By phone nothing is booked here: the typed time goes along to the phone page, and the
        // row stays on the list.
        if (!receivingOrderId && way === BY_PHONE) {
          const query = { workOrderId, implStatus: implStatus ?? '0', custId, time, receivingOrderId }
          return page.openPage('/pages/aptamerManage/phoneAdaptation', query)
        }
        // For an online order, having left the tab of visits to confirm proves the booking. For
        // others this is an empty string, and no `holds` is passed at all.
        const online = receivingOrderId && { holds: () => isOffWorkList(TO_CONFIRM, order) }
        const text = '预约登记成功'
        isTimeUsed = await bookAtHome(order, time, { text, receivingOrderId, ...(online || {}) })
        if (isTimeUsed) leaves(order)
        return isTimeUsed
      },
    })
  }

  function book(order: ServiceWorkOrder) {
    // Every other type is booked on the configuration page, which is why the query names type 2.
    if (sameCode(order.workOrderType, ADAPTATION)) return bookAdaptation(order)
    const { workOrderId, custId, receivingOrderId = null, zoneId, alloWorkOrderId } = order
    void page.openPage('/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList/appConfig', {
      workOrderId,
      custId,
      receivingOrderId,
      zoneId,
      alloWorkOrderId,
      workOrderType: 2,
      type: 1,
    })
  }

  function move(order: ServiceWorkOrder) {
    // Adaptations and configurations share the `moving` dialog. A type other than 1 or 2, even a
    // missing one, falls to recycling with its own dialog. `send` and `done` are taken out so that
    // the dialog gets only its question.
    const [dialog, { send, done, ...question }] =
      {
        1: [moving, adaptationTime] as const,
        2: [moving, configurationTime] as const,
      }[Number(order.workOrderType)] ?? ([fetching, recyclingTime] as const)
    dialog.value!.open({
      ...question,
      label: order.custName,
      submit: (appointTime, pickSignUp) =>
        isDone({
          form: { appointTime, pickSignUp },
          guard: true,
          // The id is supplied by `takeStep` and travels with the new time in the request.
          send: (operIdentification) => send(order, { appointTime, operIdentification }, pickSignUp),
          // at its old time it stands anyway
          holds: appointTime === order.appointTime ? undefined : (isSent) => isBookedAt(order, isSent),
          text: done,
        }),
    })
  }

  function giveUp(order: ServiceWorkOrder) {
    const { custId, custName, workOrderType } = order
    reasonDialog.value!.open({
      title: '放弃说明:',
      label: custName,
      placeholder: '请输入放弃理由',
      submit: (reason) =>
        isDone({
          about: `end/${workOrderType}/${custId}`,
          form: { reason },
          // The two endpoints name the same reason differently: `giveupReason` for adaptations,
          // `cancelReason` for the rest.
          send: () =>
            sameCode(workOrderType, ADAPTATION)
              ? api.reservation.adaptGiveUp({ custId, giveupReason: reason })
              : api.reservation.alloGiveUp({ custId, cancelReason: reason }),
          holds: async () => hasGivenUp(await isOffWorkList(TO_BOOK, order), order),
          text: '放弃成功',
          // Only the row goes; unlike `leaves`, this keeps the customer's unsaved vital signs.
          stored: () => list.drop(order),
        }),
    })
  }

  async function remove(order: ServiceWorkOrder) {
    const { workOrderId, workOrderType, custName, appointTime } = order
    const title = '是否确认删除该工单？！'
    const message = `${custName} ${labelOf(WORK_ORDER_TYPES, workOrderType)} ${appointTime}`
    if (!(await page.ask({ title, message, confirm: '确认', cancel: '取消', warn: true }))) return
    await takeStep({
      about: `workOrder/${workOrderId}/deletion`,
      send: () => api.workList.removeOrder({ workOrderId }),
      // Order types 1 to 3 equal the numbers of their tabs, so the type serves as the tab: a
      // configuration, 2, is looked for on tab 2.
      holds: () => isOffWorkList(workOrderType, order),
      text: '删除成功',
      stored: () => leaves(order),
    })
  }

  return { book, move, giveUp, remove }
}
