/*
 * Joins all areas into one table of routes and answers requests from it. createBackend calls each
 * area once with its world, so what the handlers remember belongs to that backend. A request is
 * matched first, then its session is checked, and only then is its body read and the handler
 * called. Routes are tried in the order of the areas, and the first match answers.
 */
import { assistant } from './assistant/index.ts'
import { calls } from './calls/index.ts'
import { care } from './care/index.ts'
import { careBoard } from './careBoard/index.ts'
import { fail, World, type Area, type Call, type Handler } from './core.ts'
import { evaluation } from './evaluation/index.ts'
import { crm } from './crm/index.ts'
import { files } from './files.ts'
import { followUps } from './followUps/index.ts'
import { home } from './home.ts'
import { idCheck } from './idCheck.ts'
import { leasing } from './leasing/index.ts'
import { leasingBoard } from './leasingBoard/index.ts'
import { map } from './map.ts'
import { outside } from './outside.ts'
import { personal } from './personal/index.ts'
import { ranking } from './ranking/index.ts'
import { returns } from './returnVisits/index.ts'
import { session, sessions } from './session.ts'
import { staff } from './staff.ts'
import { system } from './system.ts'
import { tasks } from './tasks/index.ts'

/** Every area of the service. A new one is a file of its own and a name here. */
const areas: Area[] = [
  session,
  home,
  files,
  system,
  staff,
  map,
  outside,
  idCheck,
  assistant,
  calls,
  ...care,
  ...careBoard,
  ...evaluation,
  ...crm,
  ...leasing,
  ...leasingBoard,
  ...followUps,
  ...personal,
  ranking,
  ...tasks,
  returns,
]

/** Addresses under which the dev and preview servers hand requests to the back end. */
export const mounts = [
  '/api/',
  '/influx/',
  '/messaging/',
  '/health-device/',
  '/map-service/',
  '/darnex-certification/',
]

interface Route {
  method: string
  pattern: RegExp
  /**
   * In the order of the pattern's groups, since parameters are paired with them by position.
   */
  names: string[]
  handler: Handler
}

function toRoute([key, handler]: [string, Handler]): Route {
  const [method, path] = key.split(' ') as [string, string]
  const names = [...path.matchAll(/:(\w+)/g)].map((match) => match[1]!)
  // Special characters are escaped before placeholders are replaced, or the new groups would be
  // escaped as well. "/image/:name" becomes ^/image/([^/]*)$, so a placeholder stays within one
  // segment and may be empty.
  const pattern = new RegExp(`^${path.replace(/[.*+?^${}()|[\]\\]/g, '\\$&').replace(/:\w+/g, '([^/]*)')}$`)
  return { method, pattern, names, handler }
}

/** Of two routes for one address only the first would ever answer. */
function refuseRepeats(keys: string[]) {
  const seen = new Set<string>()
  for (const key of keys) {
    // Placeholder names do not tell addresses apart: "/a/:id" and "/a/:name" clash. The method is
    // part of the key, so GET and POST may share a path.
    const address = key.replace(/:\w+/g, ':')
    if (seen.has(address)) throw new Error(`back end: two routes answer "${key}"`)
    seen.add(address)
  }
}

async function readCall(request: Request, url: URL): Promise<Omit<Call, 'params' | 'user'>> {
  const type = request.headers.get('content-type') ?? ''
  const call = { query: Object.fromEntries(url.searchParams), request, body: {} as never }
  // The body stays an empty object, so a handler can still destructure it.
  if (request.method === 'GET') return call
  if (type.startsWith('multipart/form-data')) return { ...call, form: await request.formData() }
  const text = await request.text()
  // Only a non-empty JSON text is parsed; broken JSON throws before the handler runs.
  return { ...call, body: (type.includes('json') && text ? JSON.parse(text) : text) as never }
}

/** A service with a memory of its own: one function from a request to its answer. */
export function createBackend(world = new World()) {
  const table = areas.flatMap((area) => Object.entries(area(world)))
  refuseRepeats(table.map(([key]) => key))
  const routes = table.map(toRoute)

  return async (request: Request): Promise<Response> => {
    const url = new URL(request.url)
    // "/api/image/clue" becomes "/image/clue", while "/influx/" and the other mounts keep their
    // prefix.
    const path = url.pathname.replace(/^\/api(?=\/)/, '')
    for (const { method, pattern, names, handler } of routes) {
      const match = method === request.method && pattern.exec(path)
      if (!match) continue
      const user = world.use(sessions).get(request.headers.get('authorization') ?? '')
      // The 401 is in the JSON body; the HTTP status remains 200.
      if (!user && !handler.open) return Response.json(fail('登录状态已过期', 401))
      // Group 0 is the whole match, hence the shift by one. Decoding comes last, so an encoded
      // slash cannot change which route matches.
      const params = Object.fromEntries(
        names.map((name, index) => [name, decodeURIComponent(match[index + 1]!)]),
      )
      // Behind an open route the user can be undefined despite the type.
      const answer = await handler({ ...(await readCall(request, url)), params, user: user! })
      return answer instanceof Response ? answer : Response.json(answer)
    }
    console.warn(`back end: nothing answers ${request.method} ${path} yet`)
    // the application reads it as a refusal, tests find it by its status
    return Response.json(fail(`本机后端尚未提供此接口：${path}`), { status: 501 })
  }
}
