import type { ShallowRef } from 'vue'
import type TimeDialog from '@/components/dialogs/TimeDialog.vue'
import { bookAtHome } from '@/flows/leasing/bookAtHome'
import { BY_PHONE, wayQuestion } from '@/flows/leasing/timeQuestions'
import { usePage } from '@/platform/pages'
import type { Code, Id } from '@/records/codes'

interface Waiting {
  custId: Id
  custName: string
  workOrderId?: Id | null
  implStatus?: Code | null
}

/**
 * Books the adaptation of a customer in a list: at home, or by telephone, which has a page of its own.
 *
 *   const book = useAdaptationBooking(useTemplateRef('timeDialog'), { done: '预约成功', changed: list.drop })
 */
export function useAdaptationBooking<Row extends Waiting>(
  dialog: Readonly<ShallowRef<InstanceType<typeof TimeDialog> | null>>,
  {
    done,
    changed,
    way,
  }: {
    /** What the user reads after the booking. */
    done: string
    /** What becomes of the customer's card at once. */
    changed: (row: Row) => unknown
    /** "" asks for the way anew each time; otherwise the one that was chosen last stays. */
    way?: ''
  },
) {
  const page = usePage()

  return (row: Row) => {
    const { custId, custName, workOrderId, implStatus } = row
    dialog.value!.open({
      title: '预约登记',
      label: custName,
      preset: '',
      choice: { ...wayQuestion, preset: way },
      async submit(time, chosen) {
        if (chosen === BY_PHONE) {
          const query = { workOrderId, implStatus: implStatus ?? '0', custId, time }
          return page.openPage('/pages/aptamerManage/phoneAdaptation', query)
        }
        if (!(await bookAtHome(row, time, { text: done }))) return false
        changed(row)
        return true
      },
    })
  }
}
