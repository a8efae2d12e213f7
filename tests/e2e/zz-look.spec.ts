/*
 * Takes screenshots of four evaluation forms for one customer and compares them with nothing, so
 * it fails only where a step throws. The customer's ids come from a list call and go into the
 * query with which each form is opened.
 */
import { test } from './app'
import { openRoute, shown, call } from './app'
const EXE = '/pages/evaluate/evaluateTaskProjectBased/evaluateExecuteProjectBased'
test.use({ account: '13800000013' })
test('look', async ({ page }) => {
  const list = await call<{ rows: { name: string; workOrderId: string; id: string }[] }>(page, '/valuation/valuationCustomer/app/listProjectCustomer', { projectId: '6001', type: '1', pageNum: 1, pageSize: 10 })
  // The list holds ten rows at most; without this name among them the next line throws.
  const one = list.rows.find((row) => row.name === '章美华')!
  const query = `workOrderId=${one.workOrderId}&custId=${one.id}&groupId=610`
  for (const id of ['6101', '6103', '6105']) {
    await openRoute(page, `${EXE}/disabilityEvaluation?templateId=${id}&${query}`)
    await page.waitForTimeout(1000)
    await page.screenshot({ path: `/tmp/q-look/${id}.png` })
    // The frame itself scrolls, so the second picture shows what lies further down.
    await shown(page).evaluate((frame) => frame.scrollTo(0, 700))
    await page.waitForTimeout(300)
    await page.screenshot({ path: `/tmp/q-look/${id}-b.png` })
  }
  await openRoute(page, `${EXE}/disabilityEvaluationClassA?templateId=6102&${query}`)
  await page.waitForTimeout(1000)
  await page.screenshot({ path: `/tmp/q-look/6102.png` })
  await shown(page).getByText('疾病情况').tap()
  await page.waitForTimeout(500)
  await page.screenshot({ path: `/tmp/q-look/6102-3.png` })
})
