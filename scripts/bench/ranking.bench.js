const PHONE = 4 // a phone's processor is about that much slower

/** A city's 20 districts with 50 stores each. */
const figures = { careCustomerNum: 12345, addCareCustomerNum: 123, careCustomerNumRank: 12 }
const district = (_, number) => ({
  ...figures,
  zoneName: `第${number + 1}区`,
  children: Array.from({ length: 50 }, (_, store) => ({
    ...figures,
    deptId: `${number}-${store}`,
    companyName: `静安康宁第${store + 1}站`,
  })),
})
const tree = [{ ...figures, zoneName: '上海市', children: Array.from({ length: 20 }, district) }]

/** Unfolds and folds a district again and again. */
async function unfold({ page, address, logIn, slow, longestFrame }) {
  await page.route('**/getCountyRank', (route) => route.fulfill({ json: { code: 200, data: tree } }))
  await page.goto(address)
  await logIn('13800000006')
  await page.locator('.tabbar').waitFor()
  await page.evaluate(() => window.openPage('/pages/ranking/ranking'))
  await page.getByRole('button', { name: '上海市' }).tap()
  const { x, y } = await page.getByRole('button', { name: '第1区', exact: true }).boundingBox()
  await slow(PHONE)
  await page.waitForTimeout(1000)
  return longestFrame(async () => {
    for (let count = 0; count < 6; count++) {
      await page.touchscreen.tap(x + 40, y + 20) // looking for the button would take the page's time
      await page.waitForTimeout(400)
    }
  })
}

export const measurements = [
  {
    name: 'longest frame, unfolding and folding a district of 1000 stores',
    unit: 'ms',
    against: 'plain lines',
    target: 3,
    runs: 3,
    run: unfold,
  },
]
