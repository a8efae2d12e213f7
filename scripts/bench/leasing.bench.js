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
  await openOrder(phone, 'showPdf')
  await phone.page.locator('.sheet canvas').first().waitFor()
  return phone.page.evaluate(() => {
    const [document] = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.pdf'))
    return performance.now() - document.responseEnd
  })
}

const [BRANDS, MODELS, SPECS] = [10, 300, 2000]

/** A category with far more products than any has. */
function largeCard() {
  const nodes = (kind, count, parents) =>
    Array.from({ length: count }, (_, at) => ({
      id: `${kind}${at}`,
      label: `${kind} ${at}`,
      parentId: parents && `${parents[0]}${at % parents[1]}`,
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
  await page.getByText('添加退货').first().waitFor()
  await phone.slow(PHONE)
  await page.waitForTimeout(1000)
  return phone.longestFrame(async () => {
    await page.getByText('添加退货').first().tap()
    for (const brand of ['brand 7', 'brand 3']) {
      await page.getByRole('button', { name: brand, exact: true }).tap()
      await page.waitForTimeout(300)
    }
  })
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
