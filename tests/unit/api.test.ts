/*
 * Checks what the api methods put on the wire, without a server. The global fetch is replaced by
 * one mock that all tests share; a test calls an endpoint and then reads method, address and body
 * of the latest call through sent.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { api } from '@/api'
import { packageParamUrl } from '@/utils/packageParamUrl'
import { config } from '@/config'

const fetched = vi.fn()

/** What the last call put on the wire: method, address below the back end's, body. */
function sent() {
  // Reads the latest call alone, so it has to follow directly on the call it checks.
  const [url, { method, body }] = fetched.mock.lastCall!
  return [method, url.slice(config.baseUrl.length), body]
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue()
  // A response body can be read once, so every call gets a new Response.
  fetched.mockImplementation(async () => Response.json({ code: 200 }))
  vi.stubGlobal('fetch', fetched)
})

test('values from outside cannot leave their place in a path', async () => {
  await api.execute.getRegeo('116.41,39.91')
  expect(sent()).toEqual(['GET', '/system/map/regeo/116.41,39.91', undefined])

  await api.execute.getGeo('幸福路 3/1号?#')
  // Unencoded, the slash in the address would start another path segment, and ? or # would end the
  // path.
  expect(sent()[1]).toBe(`/system/map/geo/${encodeURIComponent('幸福路 3/1号?#')}`)

  const photo = 'https://files.test/a b.jpg?x=1&y=2'
  await api.suggestion.deletePhotoByUrl(photo)
  expect(sent()[0]).toBe('DELETE')
  // Decoding must return the whole address; an unescaped & would cut it off before y=2.
  expect(new URLSearchParams(sent()[1].split('?')[1]).get('url')).toBe(photo)

  await api.peopleSelect.getEvaluater({ roleKey: 'a,b', userName: '' })
  expect(sent()[1]).toBe('/system/role/authUser/getUserByRoleKey/0/a,b/')
})

test('arguments travel as each endpoint takes them', async () => {
  await api.report.deletePhoto({ url: 'u' })
  expect(sent()).toEqual(['DELETE', '/careorder/nursing/delReportPhotoByUrl', '{"url":"u"}'])

  const text = '{"custId":7}'
  await api.cusInfo.recycleReport(text)
  // Text that is JSON already goes out as it is and is not quoted a second time.
  expect(sent()[2]).toBe(text)

  await api.workbenchTask.getTaskDetailById(7)
  expect(sent()).toEqual(['POST', '/crm/workbenchTask/detailById?taskId=7', '{}'])

  const form = new FormData()
  await api.followUpVisit.addOrUpdateFollowup('assistive', form)
  expect(sent()).toEqual(['POST', '/assistive/customerFollowup/addOrUpdateFollowup', form])
})

test('an endpoint that answers plain text hands it on as data', async () => {
  fetched.mockResolvedValue(new Response('您好'))
  expect(await api.IntelligentQA.getAiChart({ question: '?' })).toEqual({ code: 200, data: '您好' })
})

// Nested values become bracketed keys, which are encoded too: inner.z turns into inner[z], sent as
// inner%5Bz%5D. The zero is kept.
test.each([
  [undefined, ''],
  [{ org: 'a&b', bucket: 'c d' }, '?org=a%26b&bucket=c%20d'],
  [{ list: ['x', 'y'], inner: { z: 0 } }, '?list%5B0%5D=x&list%5B1%5D=y&inner%5Bz%5D=0'],
])('the query of %j', (query, text) => {
  expect(packageParamUrl(query)).toBe(text)
})
