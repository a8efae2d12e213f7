const PHONE = 4 // a phone's processor is about that much slower

/** An executed configuration, opened on a screen of its own. */
async function openOrder({ page, address, logIn }, screen) {
  await page.goto(address)
  await logIn('13800000005')
  await page.locator('.tabbar').waitFor()
  await page.evaluate(async (route) => {
    const headers = { Authorization: JSON.parse(localStorage.token) }
    const answer = await fetch('/api/assistive/allo/getExecutedCusInfo', { headers })
    const { data } = await answer.json()
    window.openPage(`/pages/configurationManage/${route}?workOrderId=${data[0].workOrderId}`)
  }, screen)
}

/** From the arrival of the document to its first page; the library comes with the first document. */
async function showPdf(phone) {
  await phone.slow(PHONE)
  await phone.watch('.sheet canvas')
  await openOrder(phone, 'showPdf')
  const shown = await phone.seen()
  const arrived = await phone.page.evaluate(
    () => performance.getEntriesByType('resource').find(({ name }) => name.endsWith('.pdf')).responseEnd,
  )
  return shown - arrived
}

const [BRANDS, MODELS, SPECS] = [10, 300, 2000]

/** A category with far more products than any has, most of them of one brand and one model. */
function largeCard() {
  const nodes = (kind, count, parents) =>
    Array.from({ length: count }, (_, at) => ({
      id: `${kind}${at}`,
      label: `${kind} ${at}`,
      parentId: parents && `${parents[0]}${at % 10 ? 3 : at % parents[1]}`,
    }))
  return {
    astId: '101',
    astName: '成人纸尿裤',
    price: 65,
    unit: '包',
    brands: nodes('brand', BRANDS),
    models: nodes('model', MODELS, ['brand', BRANDS]),
    specs: nodes('spec', SPECS, ['model', MODELS]),
  }
}

async function chooseProduct(phone) {
  const { page } = phone
  await page.route('**/requisitionListByAstId', (route) =>
    route.fulfill({ json: { code: 200, data: { buy: [largeCard()] } } }),
  )
  await openOrder(phone, 'workOder/changeAssistive')
  /** The search for a button would take longer than what its tap brings about. */
  const place = async (text) => {
    const { x, y, width, height } = await page.getByText(text, { exact: true }).first().boundingBox()
    return [x + width / 2, y + height / 2]
  }
  await page.getByText('添加退货').first().waitFor()
  await phone.slow(PHONE)
  const add = await place('添加退货')
  await page.waitForTimeout(1000)
  const opening = await phone.longestFrame(async () => {
    await page.touchscreen.tap(...add)
    await page.waitForTimeout(1000)
  })
  const choices = [await place('brand 7'), await place('brand 3'), await place('brand 7')]
  const choosing = await phone.longestFrame(async () => {
    for (const brand of choices) {
      await page.touchscreen.tap(...brand)
      await page.waitForTimeout(600)
    }
  })
  return Math.max(opening, choosing)
}

export const measurements = [
  {
    name: 'first page of a PDF after its arrival',
    unit: 'ms',
    against: 'bare page',
    target: 4,
    runs: 3,
    run: showPdf,
  },
  {
    name: 'longest frame, choosing among 2000 products',
    unit: 'ms',
    against: 'plain lines',
    target: 3,
    runs: 3,
    run: chooseProduct,
  },
]
