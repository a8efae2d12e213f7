import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { usePhotoQueue } from '@/flows/usePhotoQueue'
import type { LoginRecord } from '@/records/loginRecord'
import { lossOf, questions } from '@/platform/pages/page'
import { ALBUM, CAMERA } from '@/records/photoItem'
import { endSession, startSession, storedToken } from '@/utils/session'
import { RequestFailure } from '@/utils/request'
import { NO_GROUP } from '@/utils/upload'
import { inPage } from '../inPage'

vi.mock('@/platform/photo', () => ({
  compressPhoto: async (file: File) => {
    if (file.name === 'broken') throw new Error('not a readable picture')
    return file
  },
}))

beforeEach(() => {
  vi.stubGlobal('fetch', vi.fn())
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

const photo = (name: string) => new File([name], name)
const settled = (queue: { waiting: unknown[] }) => vi.waitFor(() => expect(queue.waiting).toHaveLength(0))

type Answer = { code: number; msg?: string; data?: unknown }

function makeQueue(upload: (file: File) => Promise<Answer>, more = {}) {
  const { result, ...rest } = inPage(() =>
    usePhotoQueue(['before', 'after'], {
      upload: upload as never,
      remove: async () => ({ code: 500, msg: '不能删除', data: null }),
      ...more,
    }),
  )
  return { queue: result, ...rest }
}

const store = async (file: File) => ({
  code: 200,
  data: { url: `/stored/${file.name}`, bizFileId: file.name },
})

test('photos are sent one at a time in the order chosen, and a failure stops none of the others', async () => {
  const sent: string[] = []
  let running = 0
  const { queue } = makeQueue(async (file) => {
    expect(++running).toBe(1)
    sent.push(file.name)
    await Promise.resolve()
    running--
    if (file.name === 'b') throw new Error('connection lost')
    return file.name === 'c' ? { code: 401 } : store(file)
  })
  queue.add('before', [photo('a'), photo('b'), photo('c')])
  queue.add('after', [photo('d')])
  expect(queue.groups.before.items.map((item) => item.status)).toEqual([
    'uploading',
    'uploading',
    'uploading',
  ])
  await settled(queue)
  expect(sent).toEqual(['a', 'b', 'c', 'd'])
  expect(queue.groups.before.items.map((item) => [item.status, item.url])).toEqual([
    ['success', '/stored/a'],
    ['failed', ''],
    ['failed', ''],
  ])
  expect(queue.groups.after.items[0]).toMatchObject({ status: 'success', bizFileId: 'd' })
})

test('photos to which the back end gives no id stand beside each other', async () => {
  const { queue } = makeQueue(async ({ name }) => ({ code: 200, data: { url: `/${name}`, bizFileId: '' } }))
  queue.add('before', [photo('a'), photo('b')])
  await settled(queue)
  expect(queue.groups.before.items.map(({ url }) => url)).toEqual(['/a', '/b'])
})

test('the result reaches its photo when others have been removed meanwhile', async () => {
  const answers: (() => void)[] = []
  const { queue } = makeQueue((file) => new Promise((resolve) => answers.push(() => resolve(store(file)))))
  queue.add('before', [photo('a'), photo('b'), photo('c')])
  await vi.waitFor(() => expect(answers).toHaveLength(1))
  await queue.removeAt('before', 1)
  answers[0]!()
  await vi.waitFor(() => expect(answers).toHaveLength(2))
  answers[1]!()
  await settled(queue)
  expect(queue.groups.before.items.map((item) => item.bizFileId)).toEqual(['a', 'c'])
})

test('a failed photo can be sent again, still tells where it came from, and is not left behind unnoticed', async () => {
  let online = false
  const upload = vi.fn((file: File) => (online ? store(file) : Promise.reject(new Error('offline'))))
  const { queue, page } = makeQueue(upload)
  expect(lossOf(page)).toBeUndefined()
  queue.source = CAMERA
  queue.add('before', [photo('a')])
  expect(lossOf(page)).toContain('1张照片')
  await settled(queue)
  expect(lossOf(page)).toContain('1张照片')
  online = true
  queue.source = ALBUM
  await queue.retry('before', 0)
  expect(queue.groups.before.items).toMatchObject([{ status: 'success', message: '', url: '/stored/a' }])
  expect(upload).toHaveBeenLastCalledWith(expect.anything(), undefined, CAMERA)
  expect(lossOf(page)).toBeUndefined()
})

test.each([
  ['its own upload', false],
  ['a request before it', true],
])(
  'a photo that an ended session has cut off goes on when its user is back: %s tells',
  async (_name, before) => {
    const logIn = (access_token: string) => startSession({ uid: 7, access_token } as LoginRecord)
    logIn('old')
    const { queue } = makeQueue(
      async (file) => {
        if (storedToken() === 'new') return store(file)
        endSession(storedToken())
        return { code: 401 }
      },
      { ready: async () => before && endSession('old') },
    )
    queue.add('before', [photo('a'), photo('b')])
    await vi.waitFor(() => expect(storedToken()).toBe(''))
    await new Promise((resolve) => setTimeout(resolve, 20)) // the refusal has come
    logIn('new')
    await settled(queue)
    expect(queue.groups.before.items.map((item) => item.bizFileId)).toEqual(['a', 'b'])
  },
)

test('stored photos that an ended session has kept back show when its user is back', async () => {
  const logIn = (access_token: string) => startSession({ uid: 7, access_token } as LoginRecord)
  logIn('old')
  const list = async () => {
    if (storedToken() === 'new') return { code: 200, data: [{ url: '/stored/a', bizFileId: 'a' }] }
    endSession(storedToken())
    return { code: 401 }
  }
  const { queue } = makeQueue(store, { list })
  const load = queue.load('before', 'group')
  await vi.waitFor(() => expect(storedToken()).toBe(''))
  logIn('new')
  await load
  expect(queue.groups.before).toMatchObject({ items: [{ bizFileId: 'a' }], unread: false })
})

test('a stored photo stays until the user has agreed and the back end has deleted it', async () => {
  const remove = vi.fn(async () => ({ code: 500, msg: '照片不存在' }))
  const { queue, page } = makeQueue(store, { remove })
  void queue.load('before', 'group', [{ url: '/stored/a', bizFileId: 'a' }])
  for (const [asked, agrees] of [false, true].entries()) {
    const removal = queue.removeAt('before', 0)
    questions.get(page.id)!.answer(agrees)
    expect(await removal).toBe(false)
    expect(queue.groups.before.items).toHaveLength(1)
    expect(remove).toHaveBeenCalledTimes(asked)
  }
})

test('leaving the page gives up what has not been sent', async () => {
  const upload = vi.fn(store)
  const { queue, leave } = makeQueue(upload, { ready: async () => leave() })
  queue.add('before', [photo('a')])
  await settled(queue)
  expect(upload).not.toHaveBeenCalled()
})

test('a photo leaves the memory when it is removed, shown from the back end or left behind', async () => {
  const kept = new Set<string>()
  vi.spyOn(URL, 'createObjectURL').mockImplementation((file) => {
    kept.add((file as File).name)
    return (file as File).name
  })
  vi.spyOn(URL, 'revokeObjectURL').mockImplementation((address) => void kept.delete(address))
  const { queue, leave } = makeQueue(store)
  queue.add('before', [photo('a'), photo('b'), photo('c')])
  await queue.removeAt('before', 1)
  expect([...kept]).toEqual(['a', 'c'])
  await settled(queue)
  void queue.load('before', 'group', [])
  expect([...kept]).toEqual([])

  queue.add('after', [photo('d')])
  leave()
  await settled(queue)
  expect([...kept]).toEqual([])
})

test('a photo that the back end lists before it has answered shows once', async () => {
  const { queue } = makeQueue(async (file) => {
    void queue.load('before', 'group', [{ url: '/stored/a', bizFileId: 'a' }])
    return store(file)
  })
  queue.add('before', [photo('a')])
  await settled(queue)
  expect(queue.groups.before.items.map((item) => item.bizFileId)).toEqual(['a'])
})

test('a photo that arrives while its record loads stays, and shows once when the next load has it', async () => {
  const { queue } = makeQueue(async () => ({ code: 200, data: { url: '/stored/a', bizFileId: 7 } }))
  queue.add('before', [photo('a')])
  await settled(queue)
  for (const listed of [[], [{ url: '/stored/a', bizFileId: '7' }]]) {
    void queue.load('before', 'group', listed)
    expect(queue.groups.before.items.map(({ url }) => url)).toEqual(['/stored/a'])
  }
})

test('what is no picture is refused, and its fellows go on', async () => {
  const { queue } = makeQueue(store)
  queue.add('before', [photo('broken'), photo('a')])
  await settled(queue)
  expect(queue.groups.before.items).toMatchObject([
    { status: 'failed', reason: '照片无法打开' },
    { status: 'success', bizFileId: 'a' },
  ])
})

/** A back end that stores photos; its answers can get lost, before or after it has heard. */
function backEnd({ tellsIds = true } = {}) {
  const stored: string[] = []
  const line = { toServer: true, answers: true }
  const reach = (id: string) => {
    if (!line.toServer) throw new Error('connection lost')
    return id
  }
  const requests = {
    upload: vi.fn(async (file: File) => {
      stored.push(reach(file.name))
      return line.answers ? store(file) : { code: 404 }
    }),
    list: vi.fn(async (group: string) => {
      reach(group)
      const idOf = (id: string) => (tellsIds ? { bizFileId: id } : {})
      return { code: 200, data: stored.map((id) => ({ ...idOf(id), url: `/stored/${id}` })) }
    }),
    remove: vi.fn(async (id: string) => {
      stored.splice(stored.indexOf(reach(id)), 1)
      return { code: 200 }
    }),
  }
  return { stored, line, requests }
}

test.each([
  ['by their ids', true],
  ['by their addresses alone', false],
])('a photo whose answer was lost is found among others %s, and stored once', async (_name, tellsIds) => {
  const { stored, line, requests } = backEnd({ tellsIds })
  const { queue } = makeQueue(requests.upload, requests)
  await queue.load('before', 'group')
  line.answers = false
  queue.add('before', [photo('a')])
  await settled(queue)
  expect(queue.groups.before.items).toMatchObject([{ status: 'success', url: '/stored/a' }])

  vi.useFakeTimers()
  requests.upload.mockImplementationOnce(async (file) => {
    stored.push(file.name)
    line.toServer = false // nobody can tell now
    return { code: 404 }
  })
  queue.add('before', [photo('b'), photo('c')])
  await vi.runAllTimersAsync()
  vi.useRealTimers()
  expect(queue.groups.before.items.map(({ status }) => status)).toEqual(['success', 'failed', 'failed'])
  Object.assign(line, { toServer: true, answers: true })
  await Promise.all([queue.retry('before', 2), queue.retry('before', 1)])
  expect(queue.groups.before.items.map(({ url }) => url)).toEqual(['/stored/a', '/stored/b', '/stored/c'])
  expect(stored).toEqual(['a', 'b', 'c'])
})

test('a photo whose answer was lost is found also when the older ones were told late', async () => {
  const { stored, line, requests } = backEnd()
  stored.push('old')
  const older = requests.list('group')
  requests.list.mockImplementationOnce(() => new Promise((resolve) => setTimeout(() => resolve(older), 20)))
  const { queue } = makeQueue(requests.upload, requests)
  void queue.load('before', 'group')
  line.answers = false
  queue.add('before', [photo('a')])
  await settled(queue)
  expect(queue.groups.before.items).toMatchObject([{ bizFileId: 'old' }, { bizFileId: 'a' }])
})

test('photos that had to wait for their group go out once it has a name, and wait for each other as new ones do', async () => {
  const { stored, line, requests } = backEnd()
  const upload = vi.fn(async (_: File): Promise<Answer> => NO_GROUP)
  const { queue } = makeQueue(upload, { list: requests.list })
  queue.add('before', [photo('a'), photo('b')])
  await settled(queue)
  expect(queue.groups.before.items).toMatchObject([{ stays: true }, { stays: true }])

  upload.mockImplementation(requests.upload)
  upload.mockImplementationOnce(async ({ name }) => {
    stored.push(name)
    line.toServer = false // nobody can tell now
    return { code: 404 }
  })
  vi.useFakeTimers()
  void queue.load('before', 'group')
  await vi.runAllTimersAsync()
  vi.useRealTimers()
  line.toServer = true
  await Promise.all([queue.retry('before', 0), queue.retry('before', 1)])
  expect(stored).toEqual(['a', 'b'])
})

test('a photo that arrives a moment after its line broke is not sent again', async () => {
  const { stored, requests } = backEnd()
  const { queue } = makeQueue(requests.upload, requests)
  await queue.load('before', 'group')
  requests.upload.mockResolvedValueOnce({ code: 404 })
  queue.add('before', [photo('a')])
  await settled(queue)
  stored.push('a')
  await queue.retry('before', 0)
  expect(queue.groups.before.items).toMatchObject([{ status: 'success', bizFileId: 'a' }])
  expect(stored).toEqual(['a'])
})

test('after a refusal to list them, an older photo does not pass for the one that was lost', async () => {
  const { stored, requests } = backEnd()
  stored.push('old')
  const { queue } = makeQueue(requests.upload, requests)
  requests.list.mockResolvedValueOnce({ code: 500, data: [] })
  await queue.load('before', 'group')
  requests.upload.mockResolvedValueOnce({ code: 404 })
  queue.add('before', [photo('a')])
  await settled(queue)
  expect(queue.groups.before.items).toMatchObject([{ status: 'failed' }])
  await queue.retry('before', 0)
  expect(queue.groups.before.items).toMatchObject([{ status: 'success', bizFileId: 'a' }])
})

test('a photo that never arrived is not found among files whose addresses change', async () => {
  const { requests } = backEnd()
  let answers = 0
  const list = async () => ({ code: 200, data: [{ url: `/stored/old?signed=${++answers}` }] })
  const { queue } = makeQueue(requests.upload, { ...requests, list })
  await queue.load('before', 'group')
  requests.upload.mockResolvedValueOnce({ code: 404 })
  vi.useFakeTimers()
  queue.add('before', [photo('a')])
  await vi.runAllTimersAsync()
  vi.useRealTimers()
  expect(queue.groups.before.items.at(-1)).toMatchObject({ status: 'failed' })
})

test('a refusal to list them does not mean that a photo has not arrived', async () => {
  const { stored, line, requests } = backEnd()
  const { queue } = makeQueue(requests.upload, requests)
  await queue.load('before', 'group')
  line.answers = false
  requests.list.mockResolvedValueOnce({ code: 500, data: [] })
  vi.useFakeTimers()
  queue.add('before', [photo('a')])
  await vi.runAllTimersAsync()
  vi.useRealTimers()
  expect(queue.groups.before.items).toMatchObject([{ status: 'success', bizFileId: 'a' }])
  expect(stored).toEqual(['a'])
})

test('a list that was asked for before does not bring a deleted photo back', async () => {
  const { requests } = backEnd()
  const { queue } = makeQueue(requests.upload, requests)
  await queue.load('before', 'group')
  queue.add('before', [photo('a')])
  await settled(queue)
  const older = await requests.list('group')
  requests.list.mockResolvedValueOnce(older)
  await queue.removeAt('before', 0)
  await queue.load('before', 'group')
  expect(queue.groups.before.items).toEqual([])
})

test('a photo whose deletion was never answered goes once a list comes without it', async () => {
  const { stored, line, requests } = backEnd()
  const { queue } = makeQueue(requests.upload, requests)
  await queue.load('before', 'group')
  queue.add('before', [photo('a')])
  await settled(queue)
  requests.remove.mockImplementationOnce(async () => {
    stored.pop()
    line.toServer = false
    throw new RequestFailure('connection lost')
  })
  vi.useFakeTimers()
  const removal = queue.removeAt('before', 0)
  await vi.runAllTimersAsync()
  vi.useRealTimers()
  expect([await removal, queue.groups.before.items.length]).toEqual([false, 1])
  line.toServer = true
  await queue.load('before', 'group')
  expect(queue.groups.before.items).toEqual([])
})

test('a deletion that never arrived is none, also where addresses change', async () => {
  const { stored, requests } = backEnd()
  let answers = 0
  const list = async () => ({ code: 200, data: stored.map((id) => ({ url: `/${id}?signed=${++answers}` })) })
  const { queue } = makeQueue(requests.upload, { ...requests, list })
  await queue.load('before', 'group')
  queue.add('before', [photo('a')])
  await settled(queue)
  requests.remove.mockRejectedValueOnce(new RequestFailure('connection lost'))
  vi.useFakeTimers()
  const removal = queue.removeAt('before', 0)
  await vi.runAllTimersAsync()
  vi.useRealTimers()
  expect([await removal, queue.groups.before.items.length]).toEqual([false, 1])
})

test.each(['while it is sent', 'after its answer was lost'])(
  'a wrong photo that is removed %s leaves the back end too',
  async (when) => {
    const { stored, line, requests } = backEnd()
    const { upload, ...others } = requests
    const { queue } = makeQueue(async (file) => {
      const answer = await upload(file)
      if (when === 'while it is sent') await queue.removeAt('before', 0)
      else line.toServer = false
      return when === 'while it is sent' ? answer : { code: 404 }
    }, others)
    await queue.load('before', 'group')
    vi.useFakeTimers()
    queue.add('before', [photo('a')])
    await vi.runAllTimersAsync()
    vi.useRealTimers()
    if (when !== 'while it is sent') {
      expect(await queue.removeAt('before', 0)).toBe(true)
      line.toServer = true
      await queue.load('before', 'group') // it has arrived
    }
    await vi.waitFor(() => expect([queue.groups.before.items, stored]).toEqual([[], []]))
  },
)

test('a group of one takes no second photo, however early it was chosen', async () => {
  const { stored, requests } = backEnd()
  stored.push('old')
  const { queue } = makeQueue(requests.upload, requests)
  const loading = queue.load('before', 'group')
  queue.add('before', [photo('a')], 1)
  await loading
  await settled(queue)
  expect(queue.groups.before.items).toMatchObject([{ bizFileId: 'old' }, { reason: '最多1张照片' }])
  expect(stored).toEqual(['old'])
})

test('where a group starts empty, photos go out also when nobody tells that the old ones have gone', async () => {
  const { stored, requests } = backEnd()
  const clear = () => Promise.reject(new RequestFailure('请求超时', 'late'))
  const { queue, page } = makeQueue(requests.upload, { ...requests, clear })
  void queue.startEmpty('before', 'group')
  queue.add('before', [photo('a')])
  await settled(queue)
  expect(stored).toEqual(['a'])
  expect(lossOf(page)).toContain('重新拍照')
})
