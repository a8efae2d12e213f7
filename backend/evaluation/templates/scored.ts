/*
 * Defines questionnaires 6103 to 6105, with points on their options. A points table goes to one or
 * many, which makes an option of each entry in the order written, so reordering a table changes
 * the option ids.
 */
import { cards, choosable, input, many, one, plain, template } from './write.ts'

const must = { isRequired: 1 }

/**
 * Eight questions share this table, so the best answers add up to 80.
 */
const HELP = { 独立完成: 10, 需部分帮助: 5, 完全依赖他人: 0 }
const daily: [title: string, remark: string][] = [
  ['进食', '用餐具将食物送入口中、咀嚼、吞咽'],
  ['洗澡', '清洗和擦干身体'],
  ['修饰', '洗脸、刷牙、梳头、刮脸'],
  ['穿/脱衣物', '包括系扣子、拉拉链、穿鞋袜'],
  ['大小便控制', '一周内的情况'],
  ['如厕', '去厕所、解开衣裤、擦净、整理'],
  ['床椅转移', '从床上坐起并移到椅子上'],
  ['平地行走', '在平地上走45米'],
]

export const dailyLife = template(
  '6103',
  '日常生活活动能力',
  plain(...daily.map(([title, remark]) => one(title, HELP, { ...must, remark }))),
)

const KEPT = { 正常: 4, 部分受损: 2, 严重受损: 0 }

/**
 * All three words remembered give 1 + 1 + 2 = 4, as much as 正常 in the other two questions.
 */
export const cognition = template(
  '6104',
  '认知能力',
  plain(
    one('时间定向', KEPT, { ...must, remark: '知道年、月、日和星期' }),
    one('人物定向', KEPT, { ...must, remark: '认得家人和常见的人' }),
    many('短期记忆', { 记得苹果: 1, 记得手表: 1, 记得国旗: 2 }, { remark: '请对方记住三个词，5分钟后复述' }),
  ),
)

/**
 * Encoded because a bare # in a data URL would start a fragment and cut the picture off. The hands
 * show about four o'clock.
 */
const clock =
  'data:image/svg+xml,' +
  encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 80 80"><rect width="80" height="80" fill="#fff"/>' +
      '<circle cx="40" cy="40" r="32" fill="none" stroke="#1d2733" stroke-width="3"/>' +
      '<path d="M40 40V18M40 40l14 10" stroke="#1d2733" stroke-width="4" stroke-linecap="round"/></svg>',
  )

export const senses = template(
  '6105',
  '感知觉与沟通能力',
  plain(
    one('视力', { 看得清书报: 3, 只能看清大字: 2, 只有光感或失明: 0 }, must),
    one('听力', { 听得清: 3, 需大声或助听器: 2, 听不见: 0 }, must),
    one('沟通', { 能表达和理解: 3, '需要重复或简化…': 1, 无法沟通: 0 }, must),
  ),
  choosable(
    '补充测试（需要时勾选）',
    one('看图说出时间', '说对 说错', { isChoose: 1, imageUrl: clock }),
    input('助听器型号', 'text', { isChoose: 1 }),
  ),
  cards('使用中的辅具', input('辅具名称', 'text', must), input('使用年限', 'number', { unit: '年' })),
)
