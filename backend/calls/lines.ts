export interface Person {
  id: string
  name: string
  avatar: string
}

/** One open application. */
export interface Line {
  /** Another one each time the application starts. */
  client: string
  person: Person
  isOpen: boolean
}

type Send = (event: string, data: object) => void

/** How long a line may be down before its side counts as gone. */
const AWAY = 10_000

/**
 * The open applications, and what they are told. A line that comes back within a while has missed nothing: what was said
 * meanwhile is said then.
 */
export function createLines(events: { gone: (line: Line) => void }) {
  const lines = new Map<string, Line & { send: Send; missed: [string, object][]; timer?: NodeJS.Timeout }>()

  function leave(client: string) {
    const line = lines.get(client)
    if (!line) return
    clearTimeout(line.timer)
    lines.delete(client)
    events.gone(line)
  }

  return {
    open(client: string, person: Person, send: Send) {
      // who starts the application anew does not come back to the old one
      for (const other of [...lines.values()])
        if (other.person.id === person.id && other.client !== client && !other.isOpen) leave(other.client)
      const known = lines.get(client)
      clearTimeout(known?.timer)
      lines.set(client, { client, person, isOpen: true, send, missed: [] })
      known?.missed.forEach(([event, data]) => send(event, data))
    },
    close(client: string, send: Send) {
      const line = lines.get(client)
      if (line?.send !== send) return // a newer connection has taken its place
      line.isOpen = false
      line.timer = setTimeout(() => leave(client), AWAY)
      line.timer.unref()
    },
    tell(client: string | undefined, event: string, data: object) {
      const line = client === undefined ? undefined : lines.get(client)
      if (line?.isOpen) line.send(event, data)
      else line?.missed.push([event, data])
    },
    get: (client: string): Line | undefined => lines.get(client),
    of: (id: string): Line[] => [...lines.values()].filter(({ person }) => person.id === id),
    all: (): Line[] => [...lines.values()],
  }
}
