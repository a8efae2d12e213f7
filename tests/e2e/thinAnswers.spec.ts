/**
 * Roads on which the service tells less than the local back end does: a field is missing or empty, or a list stands
 * elsewhere in its answer. Each road ends as well as with full answers.
 */
import type { Page } from '@playwright/test'
import { carryOut, type Act } from './acts'
import { expect, loseAnswer, shown, test } from './app'

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- whatever an endpoint tells
type Told = any

interface Row {
  /** The last digits of the account. */
  account: string
  /** Changes the answers of these addresses on their way to the phone. */
  tells: Record<string, (answer: Told) => unknown>
  /** The first answer from here is lost: the back end has carried it out, or has never heard of it. */
  loses?: { answer: string } | { request: string }
  /** Step by step, as in the test of what is sent. */
  does: (Act | Act[])[]
  /** What the user reads at the end. */
  shows: string | RegExp
}

const rows: Record<string, Row> = {
  'an evaluator without projects': {
    account: '13',
    tells: { 'valuationProject/list': (answer) => delete answer.data },
    does: ['/evaluate/evaluateTaskProjectBased/index'],
    shows: '没有数据',
  },
}

/** Changes the answers on their way, as a service with a mind of its own would give them. */
async function thin(page: Page, tells: Row['tells']) {
  for (const [address, change] of Object.entries(tells))
    await page.route(`**/${address}*`, async (route) => {
      const answer = await (await route.fetch()).json()
      change(answer)
      await route.fulfill({ json: answer })
    })
}

for (const [name, { account, tells, loses, does, shows }] of Object.entries(rows)) {
  test.describe(() => {
    test.use({ account: `138000000${account}` })

    test(name, async ({ page }) => {
      await thin(page, tells)
      if (loses && 'answer' in loses) await page.route(`**/${loses.answer}`, loseAnswer, { times: 1 })
      if (loses && 'request' in loses)
        await page.route(`**/${loses.request}`, (route) => route.abort(), { times: 1 })
      for (const act of does.flat()) await carryOut(page, act)
      await expect(shown(page).or(page.getByRole('alert')).getByText(shows).first()).toBeVisible()
    })
  })
}
