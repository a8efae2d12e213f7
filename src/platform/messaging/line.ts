import { config } from '@/config'
import { writeQuery } from '../query'
import { randomId } from '../randomId'
import type { ConnectionFailure, Person } from './service'

/** The service knows by it whether the same application comes back, or one that has been started anew. */
const client = randomId()

/** For so long the service waits for somebody who is away. */
const PATIENCE = 10_000
const NEXT_TRY = 3000

const addressOf = (what: string, query: object = {}) =>
  `${config.messagingHost}/${what}?${writeQuery({ key: config.messagingKey, ...query })}`

/**
 * The connection to the service: it tells events, and takes commands. However it breaks off, it is taken up again; `lost`
 * tells when that takes too long for a call.
 */
export function createLine(events: Record<string, (data: never) => void>, lost: () => void) {
  let source: EventSource | undefined
  let losing: ReturnType<typeof setTimeout> | undefined
  let again: ReturnType<typeof setTimeout> | undefined

  function close() {
    clearTimeout(losing)
    clearTimeout(again)
    losing = undefined
    source?.close()
    source = undefined
  }

  function listen(person: Person, opened: () => void, failed: () => void) {
    const { id, name, avatar } = person
    const line = (source = new EventSource(addressOf('connect', { client, id, name, avatar })))
    for (const [event, act] of Object.entries(events))
      line.addEventListener(event, ({ data }: MessageEvent<string>) => act(JSON.parse(data) as never))
    line.addEventListener('open', () => {
      clearTimeout(losing)
      losing = undefined
      opened()
    })
    line.addEventListener('error', () => {
      if (line !== source) return
      losing ??= setTimeout(lost, PATIENCE)
      failed()
      // a browser tries by itself, unless the service has answered with an error
      if (line.readyState === EventSource.CLOSED)
        again = setTimeout(() => listen(person, opened, failed), NEXT_TRY)
    })
  }

  async function send<Answer>(command: string, body: object): Promise<Answer> {
    const response = await fetch(addressOf(command), {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ client, ...body }),
      signal: AbortSignal.timeout(6000),
    })
    return ((await response.json()) as { answer: Answer }).answer
  }

  return {
    close,
    send,

    /** Tells the service again and again until it has heard, or until that no longer matters. */
    async insist(command: string, body: object, matters: () => boolean) {
      while (matters()) {
        const isHeard = await send(command, body).then(
          () => true,
          () => false,
        )
        if (isHeard) return
        await new Promise((resolve) => setTimeout(resolve, NEXT_TRY))
      }
    },

    /** Rejects when the first try fails; the others go on. */
    open(person: Person): Promise<void> {
      close()
      return new Promise((resolve, reject) =>
        listen(person, resolve, () =>
          reject({ code: 503, content: 'the service cannot be reached' } satisfies ConnectionFailure),
        ),
      )
    },
  }
}
