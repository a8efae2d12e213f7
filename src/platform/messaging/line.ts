import { config } from '@/config'
import { writeQuery } from '../query'
import type { ConnectionFailure, Person } from './service'

/** The service knows by it whether the same application comes back, or one that has been started anew. */
const client = crypto.randomUUID()

/** For so long the service waits for somebody who is away. */
const PATIENCE = 10_000

const addressOf = (what: string, query: object = {}) =>
  `${config.messagingHost}/${what}?${writeQuery({ key: config.messagingKey, ...query })}`

/** The connection to the service: it tells events, and takes commands. */
export function createLine(events: Record<string, (data: never) => void>, lost: () => void) {
  let source: EventSource | undefined
  let losing: ReturnType<typeof setTimeout> | undefined

  function close() {
    clearTimeout(losing)
    source?.close()
    source = undefined
  }

  return {
    close,

    open({ id, name, avatar }: Person): Promise<void> {
      close()
      const line = (source = new EventSource(addressOf('connect', { client, id, name, avatar })))
      for (const [event, act] of Object.entries(events))
        line.addEventListener(event, ({ data }: MessageEvent<string>) => act(JSON.parse(data) as never))
      return new Promise((resolve, reject) => {
        let connected = false
        line.addEventListener('open', () => {
          connected = true
          clearTimeout(losing)
          losing = undefined
          resolve()
        })
        line.addEventListener('error', () => {
          if (line !== source) return
          if (connected && line.readyState === EventSource.CONNECTING) {
            losing ??= setTimeout(lost, PATIENCE)
            return
          }
          close()
          reject({ code: 503, content: 'the service cannot be reached' } satisfies ConnectionFailure)
        })
      })
    },

    async send<Answer>(command: string, body: object): Promise<Answer> {
      const response = await fetch(addressOf(command), {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ client, ...body }),
        signal: AbortSignal.timeout(6000),
      })
      return ((await response.json()) as { answer: Answer }).answer
    },
  }
}
