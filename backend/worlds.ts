import { createBackend } from './index.ts'

type Backend = ReturnType<typeof createBackend>

const FORGOTTEN_AFTER = 10 * 60_000

/**
 * A browser that names a world in its cookie "world" has a back end of its own, made when it is first asked for: so browser
 * tests run side by side, each from the beginning. All others share one.
 */
export function createWorlds(): Backend {
  const shared = createBackend()
  const worlds = new Map<string, { answer: Backend; asked: number }>()

  return (request) => {
    const name = /(?:^|; )world=([^;]+)/.exec(request.headers.get('cookie') ?? '')?.[1]
    if (!name) return shared(request)
    const now = Date.now()
    for (const [other, { asked }] of worlds) if (now - asked > FORGOTTEN_AFTER) worlds.delete(other)
    const { answer } = worlds.get(name) ?? { answer: createBackend() }
    worlds.set(name, { answer, asked: now })
    return answer(request)
  }
}
