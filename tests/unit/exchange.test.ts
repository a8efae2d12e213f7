import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createExchange } from '../../backend/calls/exchange.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

type Heard = [event: string, data: { reason?: string; userId?: string }]

/** Two applications of a nurse, and the phone that calls her. */
function begin() {
  const exchange = createExchange()
  const heard = { caller: [] as Heard[], nurse: [] as Heard[], tablet: [] as Heard[] }
  const connect = (client: keyof typeof heard, id: string) =>
    exchange.connect(client, { id, name: id, avatar: '' }, (event, data) => heard[client].push([event, data]))
  const close = {
    caller: connect('caller', 'office'),
    nurse: connect('nurse', '1016'),
    tablet: connect('tablet', '1016'),
  }
  const call = exchange.call('caller', '1016', 0)
  if (typeof call === 'string') throw new Error(call)
  const endOf = (client: keyof typeof heard) =>
    heard[client].flatMap(([event, { reason }]) => (event === 'quit' ? reason! : []))
  return {
    exchange,
    connect,
    close,
    id: call.id,
    ends: () => [endOf('caller'), endOf('nurse'), endOf('tablet')],
  }
}
type Begun = ReturnType<typeof begin>

test.each<[name: string, what: (begun: Begun) => void, caller: string, nurse: string, tablet: string]>([
  ['nobody answers', () => vi.advanceTimersByTime(30_000), 'RING_TIMEOUT', 'RING_TIMEOUT', 'RING_TIMEOUT'],
  [
    'the caller gives up',
    ({ exchange, id }) => exchange.end('caller', id),
    'CANCELLED',
    'CANCELLED',
    'CANCELLED',
  ],
  [
    'refused',
    ({ exchange, id }) => exchange.end('nurse', id),
    'REJECTED',
    'REJECTED',
    'HANDLED_ON_ANOTHER_DEVICE',
  ],
  [
    'hung up',
    ({ exchange, id }) => (exchange.accept('nurse', id), exchange.end('nurse', id)),
    'HUNG_UP',
    'HUNG_UP',
    'HANDLED_ON_ANOTHER_DEVICE',
  ],
  [
    'the line is lost for good',
    ({ exchange, connect, close, id }) => {
      exchange.accept('nurse', id)
      close.nurse()
      vi.advanceTimersByTime(9_000)
      close.caller()
      connect('caller', 'office')
      vi.advanceTimersByTime(2_000)
    },
    'GOEASY_DISCONNECTED',
    '',
    'HANDLED_ON_ANOTHER_DEVICE',
  ],
])('%s: each side hears once how the call ended', (_name, what, caller, nurse, tablet) => {
  const begun = begin()
  what(begun)
  expect(begun.ends().map(String)).toEqual([caller, nurse, tablet])
})

test('the first to accept has the call, however often it asks; who is in a call is busy', () => {
  const { exchange, id } = begin()
  expect([exchange.accept('nurse', id), exchange.accept('tablet', id), exchange.accept('nurse', id)]).toEqual(
    [true, false, true],
  )
  expect(exchange.call('caller', '1016', 0)).toBe('对方正在通话中')
})
