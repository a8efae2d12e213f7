/*
 * Holds the score sheets by which follow-ups judge a service and copies one into each new
 * follow-up. The result rows are built afresh on every call, so scoring one follow-up leaves the
 * template alone.
 */
import type { TaskFollowKpiResult } from '../../src/records/followUp/taskFollow.ts'

/**
 * Read by position in templateFor. The last three are all strings, so the compiler would not
 * notice two of them swapped.
 */
type Item = [name: string, score: number, requirement: string, criterion: string, checkType: string]

interface Template {
  id: string
  remark: string
  /** The points to beat. */
  target: number
  /**
   * The scores add up to 100 in both templates, which gives the target of 80 its scale.
   */
  items: Item[]
}

/** How the lines judge a service; home-visit projects have no template. */
const TEMPLATES: Record<string, Template> = {
  3010: {
    id: '6301',
    remark: '评分以现场所见为准，请当场告诉适配师需要改进的地方',
    target: 80,
    items: [
      ['上门准时', 20, '在预约时间前后15分钟内到达', '每迟到10分钟扣5分', '核对签到时间'],
      ['辅具讲解', 40, '示范每件辅具的用法，客户能自己操作', '漏讲一件扣10分', '请客户操作一遍'],
      ['安全提示', 40, '说明刹车、护栏和承重', '漏一项扣10分', '现场听取'],
    ],
  },
  3020: {
    id: '6302',
    remark: '请在服务进行中打分，不要打断护理',
    target: 80,
    items: [
      ['仪容与礼貌', 10, '穿工作服，佩戴工牌，主动问好', '缺一项扣5分', '现场查看'],
      ['手卫生', 20, '护理前后洗手或用消毒液', '缺一次扣10分', '现场查看'],
      ['计划项目完成', 50, '按计划完成全部护理项目', '漏一项扣10分', '对照护理计划'],
      ['与家属沟通', 20, '告诉家属注意事项', '没有告诉家属扣20分', '询问家属'],
    ],
  },
}

/** What a new follow-up starts with. */
export function templateFor(subtype: string, taskFollowId: string) {
  const template = TEMPLATES[subtype]
  // A subtype without a template adds no fields at all, so the result can be spread into a record.
  if (!template) return {}
  // Numbers start at 1 and are appended to the follow-up's id: "77" gives "771", "772" and so on.
  const resultList = template.items.map(
    ([kpiName, score, kpiRequirement, kpiCriterion, checkType], index): TaskFollowKpiResult => ({
      taskFollowKpiResultId: `${taskFollowId}${index + 1}`,
      sort: index + 1,
      kpiName,
      score,
      kpiRequirement,
      kpiCriterion,
      checkType,
    }),
  )
  const { id: taskFollowKpiTempId, remark: temRemark, target: targetScore } = template
  return { taskFollowKpiTempId, temRemark, targetScore, resultList }
}
