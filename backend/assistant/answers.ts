/*
 * Answers a typed question with Markdown text: the first pattern that matches the question picks
 * an entry, and that entry's function makes the reply. Three entries give fixed texts, while the
 * visits entry reads the asking user's caseload at each question, so its table follows bookings
 * and cancellations.
 */
import type { Call, World } from '../core.ts'
import { dayText } from '../core.ts'
import { careData } from '../care/data.ts'

/** Today's visits of who asks, as a table. */
function visitsOf(world: World, user: Call['user']): string {
  const work = world.use(careData).of(user)
  // Times are compared as text, which works because the day comes first and the clock follows at
  // positions 11 to 15. Cancelled orders, status 3, are left out.
  const rows = [...work.ownOrders('1'), ...work.ownOrders('2')]
    .filter(
      ({ appointTime, careOrderStatus }) => appointTime.startsWith(dayText()) && careOrderStatus !== '3',
    )
    .sort((a, b) => a.appointTime.localeCompare(b.appointTime))
    .map((order) => {
      const { careCustName, address } = work.customerOf(order).info
      return `| ${order.appointTime.slice(11, 16)} | ${careCustName} | ${address} |`
    })
  if (!rows.length) return '您今天没有上门服务。'
  return `您今天有 **${rows.length}** 次上门服务：\n\n| 时间 | 客户 | 地址 |\n| --- | --- | --- |\n${rows.join('\n')}\n\n出发前请检查手机电量和随身物品。`
}

const SIGN_IN = `没有定位时也可以签到：

1. 打开手机的**定位服务**，到窗边或楼道口再试一次；
2. 仍然失败时，在提示中点“门牌拍照签到”；
3. 拍清楚门牌号，照片会和签到一起保存。

> 距离是否符合要求由后台判断。`

const RECORD = `一条生命体征记录的格式：

\`\`\`
体温 36.6 ℃
脉搏 72 次/分
血压 126/78 mmHg
\`\`\`

数值超出范围时，页面会提示您核对。`

const OTHER = `您可以问我：

- 今天有哪些上门服务？
- 没有定位怎么签到？
- 生命体征怎么记录？`

/** What the assistant knows: the first of these words in a question decides. */
const answers: [words: RegExp, answer: (world: World, user: Call['user']) => string][] = [
  [/今天|上门|工单/, visitsOf],
  [/定位|签到/, () => SIGN_IN],
  [/体征|血压|体温|记录/, () => RECORD],
  [/./s, () => OTHER],
]

/**
 * Needs a question that is not empty: the last pattern takes any one character, a line break
 * included, but finds nothing in an empty text.
 */
export const answerTo = (question: string, world: World, user: Call['user']) =>
  answers.find(([words]) => words.test(question))![1](world, user)
