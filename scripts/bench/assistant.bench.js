const PHONE = 4 // a phone's processor is about that much slower
const CHUNKS = 400
const PAUSE = 25

/** 20,000 characters of headings, lists, tables, code and sentences. */
const PART =
  '## 上门护理\n\n先核对**客户信息**，再开始服务。请按计划完成全部项目，注意动作轻柔。\n\n- 测量体温\n- 测量血压\n\n| 时间 | 项目 |\n| --- | --- |\n| 09:00 | 翻身拍背 |\n\n```\n血压 126/78 mmHg\n```\n\n'
const ANSWER = PART.repeat(Math.ceil(20_000 / PART.length)).slice(0, 20_000)

/** The stream that the page asks for comes from the page itself: so it is as steady as the measurement needs it. */
function streamAnswer({ answer, chunks, pause }) {
  const fetchReally = window.fetch
  const encoder = new TextEncoder()
  window.fetch = (address, options) => {
    if (!String(address).includes('kbChat')) return fetchReally(address, options)
    const size = Math.ceil(answer.length / chunks)
    let at = 0
    const body = new ReadableStream({
      async pull(controller) {
        await new Promise((resolve) => setTimeout(resolve, pause))
        if (at >= answer.length) return controller.close()
        const piece = answer.slice(at, (at += size)).replaceAll('\n', '\\n')
        controller.enqueue(encoder.encode(`data: ${piece}\n\n`))
      },
    })
    return Promise.resolve(new Response(body, { headers: { 'content-type': 'text/event-stream' } }))
  }
}

/** The longest frame while an answer streams in; with `scrolls` the user reads on above it. */
const stream = (scrolls) => async (phone) => {
  const { page, address, logIn, slow, longestFrame, devtools } = phone
  await page.addInitScript(streamAnswer, { answer: ANSWER, chunks: CHUNKS, pause: PAUSE })
  await page.goto(address)
  await logIn('13800000016')
  await page.locator('.tabbar').waitFor()
  await page.evaluate(() => window.openPage('/pages/IntelligentQA/index'))
  await page.getByPlaceholder('向AI助手提问…').fill('请说明上门护理的流程')
  await slow(PHONE)
  await page.waitForTimeout(1500)
  await page.getByRole('button', { name: '发送' }).tap()
  const swipe = (yDistance) =>
    devtools.send('Input.synthesizeScrollGesture', { x: 195, y: 400, yDistance, speed: 1500 })
  return longestFrame(async () => {
    const end = Date.now() + CHUNKS * PAUSE
    while (scrolls && Date.now() < end) {
      await swipe(600)
      await swipe(-600)
    }
    await page.waitForTimeout(Math.max(0, end - Date.now()) + 1000)
  })
}

export const measurements = [
  { name: 'longest frame, an answer streaming in', unit: 'ms', target: 50, runs: 2, run: stream(false) },
  {
    name: 'longest frame, scrolling in a streaming answer',
    unit: 'ms',
    target: 50,
    runs: 2,
    run: stream(true),
  },
]
