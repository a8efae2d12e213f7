/**
 * Measures a long questionnaire with stored answers: how soon it takes a first tap, its longest
 * frame while it opens, and how fast a tap shows once it is drawn. Each measurement calls `open`,
 * which shows the questionnaire once, goes back and then slows the processor, so that what is
 * timed is a second opening. The timed loops run inside the page, where no messages to the browser
 * add to the result.
 */
const PHONE = 4 // a phone's processor is about that much slower

/**
 * 200 questions and 12 cards of 25 rows make the 500 stored rows; the names of the measurements
 * repeat these figures.
 */
const [QUESTIONS, CARDS, IN_CARD] = [200, 12, 25]
const KINDS = ['7-1', '7-1', '7-2', '3']

/** A questionnaire longer than any, answered to the last question: 500 stored rows. */
function longQuestionnaire() {
  // An option's id is ten times the question's plus its index, so question 3 has 31 to 34.
  // `valueOf` relies on this to store an answer that exists.
  const question = (id, questionInfoId, answerType) => ({
    id,
    questionInfoId,
    templateId: 1,
    title: `第${id}题：最近一个月里是否需要他人帮助`,
    answerType,
    answerSubType: '3-1',
    answerList:
      answerType === '3'
        ? undefined
        : [1, 2, 3, 4].map((index) => ({
            id: id * 10 + index,
            templateId: 1,
            questionInfoId,
            questionDetailId: id,
            answerContent: `选项${index}`,
            score: index,
          })),
  })
  const questions = Array.from({ length: QUESTIONS }, (_, index) => question(index + 1, 1, KINDS[index % 4]))
  // Ids from 1001 on keep these questions apart from the 200 above.
  const pattern = Array.from({ length: IN_CARD }, (_, index) => question(1001 + index, 2, '3'))
  // Question 1 stores its first option, 11, as JSON, and question 3 stores the plain text 32. Kind
  // 3 has no entry, so `row` falls back to its default text.
  const valueOf = ({ id, answerType }) =>
    ({ '7-1': JSON.stringify({ radioId: id * 10 + 1, inputValue: '' }), '7-2': `${id * 10 + 2}` })[answerType]
  const row = (detail) => ({
    id: 5000 + detail.id,
    questionInfoId: detail.questionInfoId,
    questionDetailId: detail.id,
    answerValue: valueOf(detail) ?? '无',
    answerValueTitle: '无',
  })
  // Every card repeats the same row and question ids; only cardGroupId separates them.
  const card = (_, index) => ({
    resultVoList: pattern.map((one) => ({ ...row(one), cardGroupId: `card${index}` })),
  })
  return {
    templateVo: {
      id: 1,
      templateName: '评估',
      questionInfoList: [
        { id: 1, type: 1, questionDetailList: questions },
        { id: 2, type: 2, repeatable: 1, title: '用药', questionDetailList: pattern },
      ],
    },
    singleVoList: questions.map(row),
    multipleVoList: [{ questionInfoId: 2, cardGroupVoList: Array.from({ length: CARDS }, card) }],
  }
}

const ROUTE =
  '/pages/evaluate/evaluateTaskProjectBased/evaluateExecuteProjectBased/disabilityEvaluation?templateId=1&workOrderId=1'

/** Opens it on a page that has shown one before, as every evaluation has several. */
async function open({ page, address, logIn, slow }) {
  await page.route('**/templateQuestionDetail', (route) =>
    route.fulfill({ json: { code: 200, data: longQuestionnaire() } }),
  )
  await page.goto(address)
  await logIn('13800000013')
  await page.locator('.tabbar').waitFor()
  await page.evaluate((route) => window.openPage(route), ROUTE)
  await page.locator('.question').first().waitFor()
  await page.evaluate(() => history.back())
  // Without this wait, the next opening could take the old page's questions for its own.
  await page.locator('.question').first().waitFor({ state: 'detached' })
  await page.waitForTimeout(1000)
  await slow(PHONE)
}

/** From the arrival of the answers until the first question has taken a tap and shows it. */
async function firstTap(phone) {
  const { page } = phone
  await open(phone)
  return page.evaluate(async (route) => {
    // Drops the entries of the first opening, whose answer would otherwise be found first below.
    performance.clearResourceTimings()
    window.openPage(route)
    const frame = () => new Promise((resolve) => requestAnimationFrame(resolve))
    // Asked anew each time, as drawing may replace the elements.
    const options = () => document.querySelectorAll('.page-frame:not([inert]) [role=radio]')
    while (!options()[1]) await frame()
    // The stored answer of question 1 is its first option, so a tap on the second has a change to
    // show.
    options()[1].click()
    while (options()[1].getAttribute('aria-checked') !== 'true') await frame()
    // A timeout set within a frame runs after that frame is drawn, so the time includes the
    // drawing.
    await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
    const [answer] = performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.includes('templateQuestion'))
    return performance.now() - answer.responseEnd
  }, ROUTE)
}

async function longestFrame(phone) {
  const { page } = phone
  await open(phone)
  return phone.longestFrame(async () => {
    await page.evaluate((route) => window.openPage(route), ROUTE)
    // The questions may be drawn bit by bit, so frames are watched well past the first one.
    await page.waitForTimeout(8000)
  })
}

/** From a tap in the middle of the page, all of it drawn, until it shows. */
async function tapTime(phone) {
  const { page } = phone
  await open(phone)
  await page.evaluate((route) => window.openPage(route), ROUTE)
  await page.waitForTimeout(8000)
  return page.evaluate(async () => {
    const options = [...document.querySelectorAll('.page-frame:not([inert]) [role=radio]')]
    // Nine options in a row from the middle; of 600 these would be 300 to 308.
    const middle = options.slice(options.length / 2, options.length / 2 + 9)
    middle[0].scrollIntoView()
    await new Promise((resolve) => setTimeout(resolve, 1000))
    const times = []
    for (const option of middle) {
      // The pause keeps work left over from one tap out of the next one's time.
      await new Promise((resolve) => setTimeout(resolve, 100))
      const began = performance.now()
      option.click()
      await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
      times.push(performance.now() - began)
    }
    // The fifth of nine sorted times is the median, so one slow tap does not decide the result.
    // Another number of taps needs another index.
    return times.sort((a, b) => a - b)[4]
  })
}

export const measurements = [
  {
    name: 'first answer in a questionnaire of 200 questions',
    unit: 'ms',
    target: 1500,
    runs: 3,
    run: firstTap,
  },
  {
    name: 'longest frame, questionnaire with 500 stored answers',
    unit: 'ms',
    against: 'plain lines',
    target: 3,
    runs: 3,
    run: longestFrame,
  },
  {
    name: 'a tap shows in a questionnaire of 200 questions',
    unit: 'ms',
    target: 50,
    runs: 3,
    run: tapTime,
  },
]
