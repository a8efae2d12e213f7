/**
 * Measures the longest task when some 3000 colleagues arrive in a list and when they are searched.
 * `openPeople` holds the answer back and returns a function that releases it, so the caller
 * decides whether the arrival falls inside the trace.
 */
const LETTERS = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ']
const COUNT = 3000

const user = (letter) => (_, at) => ({
  userId: `${letter}${at}`,
  nickName: `${letter}员工${at}`,
  userName: `1380024${1000 + at}`,
  phonenumber: `1380024${1000 + at}`,
})
/**
 * Rounding up gives 116 people for each of 26 letters, 3016 in all.
 */
const groups = LETTERS.map((groupName) => ({
  groupName,
  userList: Array.from({ length: Math.ceil(COUNT / LETTERS.length) }, user(groupName)),
}))

/** Opens the list; its answer comes once `arrive` is called. */
async function openPeople({ page, address, logIn }) {
  let arrive
  const asked = new Promise((resolve) => (arrive = resolve))
  await page.route('**/queryGroupUserList', async (route) => {
    await asked
    await route.fulfill({ json: { code: 200, data: groups } })
  })
  await page.goto(address)
  await logIn('13800000006')
  await page.locator('.tabbar').waitFor()
  await page.evaluate((url) => window.openPage(url), '/pages/workBench/publishTask/selectStaff')
  await page.waitForTimeout(1000)
  return async () => {
    arrive()
    await page.getByText('A员工0', { exact: true }).waitFor()
    await page.waitForTimeout(500)
  }
}

/**
 * The page is opened before the trace starts; only the returned function runs within it.
 */
const arrival = async (phone) => phone.longestTask(await openPeople(phone))

async function search(phone) {
  const arrive = await openPeople(phone)
  await arrive()
  await phone.page.getByPlaceholder('输入员工姓名').focus()
  return phone.longestTask(async () => {
    // Every number made above starts with these digits, from 13800241000 to 13800241115, so the
    // whole text still fits all of them.
    await phone.page.keyboard.type('13800241', { delay: 120 })
    await phone.page.waitForTimeout(300)
  })
}

const task = { unit: 'ms', target: 50, runs: 3 }
export const measurements = [
  { ...task, name: 'longest task, 3000 colleagues arrive', run: arrival },
  { ...task, name: 'longest task, searching 3000 colleagues', run: search },
]
