import type { Route } from '@/routes'

/** A count and the text before it; some stand before their unit. */
type Count = [label: string, field: string, unit?: string]

export interface MonthlyFigure {
  title: string
  page: Route
  /** The month's line, and that of each week. */
  month: Count[]
  week: Count[]
}

const PAGES = '/pages/assistiveLease/assistiveLeaseManage/components'

/** The customers' monthly figures by area, under the types by which menus and requests name them. */
export const MONTHLY_FIGURES: Record<string, MonthlyFigure> = {
  1: {
    title: '本月新增',
    page: `${PAGES}/addDetail`,
    month: [
      ['本月新增：', 'totalNum'],
      ['有效：', 'totalEffectiveNum'],
      ['放弃：', 'totalGiveUpNum'],
    ],
    week: [
      ['周新增：', 'num'],
      ['有效：', 'effectiveNum'],
      ['放弃：', 'giveUpNum'],
    ],
  },
  2: {
    title: '本月取消',
    page: `${PAGES}/cancelDetail`,
    month: [['本月 取消：', 'totalNum', '人']],
    week: [['周取消：', 'num']],
  },
  3: {
    title: '逾期用户',
    page: `${PAGES}/overdueDetail`,
    month: [['本月 逾期：', 'totalNum', '人']],
    week: [],
  },
  4: {
    title: '异常用户',
    page: `${PAGES}/abnormalDetail`,
    month: [
      ['本月住院：', 'totalHospitalizationNum'],
      ['外出：', 'totalGoOutNum'],
      ['逝世：', 'totalDeathNum'],
    ],
    week: [
      ['周住院：', 'hospitalizationNum'],
      ['外出：', 'goOutNum'],
      ['逝世：', 'deathNum'],
    ],
  },
}
