const PHONE = 4 // a phone's processor is about that much slower
const LIST = '/pages/assistiveLease/assistiveLeaseManage/components/allCustomer'
const COUNT = 500

const devices = (count) =>
  Array.from({ length: count }, (_, at) => ({
    astId: at,
    astName: `护理辅具${at + 1}`,
    existsAdapt: at % 2 > 0,
  }))

/** Customers with everything that a card can tell. */
const customers = Array.from({ length: COUNT }, (_, at) => ({
  custId: at,
  custName: `客户${at + 1}`,
  intention: String(at % 7),
  hasAdaptOrder: at % 3 ? 1 : 0,
  reportType: at % 5 ? null : '3',
  medicalPushTime: '2026-12-26 09:00:00',
  remainingDays: -at,
  signOutTime: '2026-11-22 10:00:00',
  lastDeliveryTime: 40,
  endDate: '2027-02-20 00:00:00',
  expirationTime: 50,
  remark: '下午在家，请先打电话',
  phone: '13800240001',
  familyMemberPhone: '13600250001',
  disabilityGradeName: '重度失能Ⅱ级',
  surplusAmount: 4500,
  address: `上海市静安区康宁路${at + 1}号`,
  recommendList: devices(8),
  astInfo: devices(at % 4),
  followUpTime: '2026-12-20 15:00:00',
  followUpMark: '用量正常，子女满意',
  interruptedPurchaseAssistiveList: devices(2),
}))

/** Opens all customers; they come in one answer. */
async function showCustomers({ page, address, logIn, slow }) {
  await page.route('**/listAllCustomer', (route) =>
    route.fulfill({ json: { code: 200, rows: customers, total: COUNT } }),
  )
  await page.goto(address)
  await logIn('13800000005')
  await page.locator('.tabbar').waitFor()
  await page.evaluate((url) => window.openPage(url), LIST)
  await page
    .locator('article')
    .nth(COUNT - 1)
    .waitFor({ state: 'attached' })
  await slow(PHONE)
  await page.waitForTimeout(1000)
}

/** Scrolls as fast as a thumb does. */
async function scroll(phone) {
  await showCustomers(phone)
  const flick = { x: 195, y: 600, yDistance: -40_000, speed: 4000 }
  return phone.longestFrame(() => phone.devtools.send('Input.synthesizeScrollGesture', flick))
}

/** Opens the sheet of a filter over the whole list. */
async function openFilter(phone) {
  const { page, longestFrame } = phone
  await showCustomers(phone)
  const { x, y } = await page.locator('.filters button').nth(4).boundingBox()
  return longestFrame(async () => {
    await page.touchscreen.tap(x + 20, y + 20) // looking for the button would take the page's time
    await page.locator('.van-popup li').first().waitFor()
    await page.waitForTimeout(500)
  })
}

export const measurements = [
  {
    name: 'longest frame, scrolling 500 leasing customers',
    unit: 'ms',
    against: 'plain lines',
    target: 3,
    runs: 3,
    run: scroll,
  },
  {
    name: 'longest frame, opening a filter of 500 leasing customers',
    unit: 'ms',
    against: 'plain lines',
    target: 3,
    runs: 3,
    run: openFilter,
  },
]
