import { randomId } from './randomId'
import { BYTES_PER_SECOND, type Recording } from './recorder'

/**
 * Recordings that stay on the phone until the service has them, or for a month. They are written piece by piece while they are made: when
 * the phone ends the application meanwhile, what was heard until then is there.
 */
export interface KeptRecording {
  id: string
  /** Whose recording it is: nobody else is offered it. */
  owner: string
  /** What it belongs to, such as an order. */
  subject: string
  /** When it was begun. */
  at: number
  /** The file's name. */
  name: string
  seconds: number
}

const request = <T>(asked: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    asked.onsuccess = () => resolve(asked.result)
    asked.onerror = () => reject(asked.error)
  })

let opened: Promise<IDBDatabase> | undefined

function database(): Promise<IDBDatabase> {
  return (opened ??= new Promise<IDBDatabase>((resolve, reject) => {
    const asked = indexedDB.open('recordings', 1)
    asked.onupgradeneeded = () => {
      asked.result.createObjectStore('recordings', { keyPath: 'id' })
      asked.result.createObjectStore('pieces', { keyPath: ['id', 'at'] })
    }
    asked.onsuccess = () => {
      asked.result.onclose = () => (opened = undefined) // a phone takes it away from an application in the background
      resolve(asked.result)
    }
    asked.onerror = () => reject(asked.error)
  }).catch((error) => {
    opened = undefined
    throw error
  }))
}

interface Piece {
  id: string
  /** Its place in the file. */
  at: number
  bytes: Uint8Array<ArrayBuffer>
}
const piecesOf = (id: string) => IDBKeyRange.bound([id, 0], [id, Infinity])

/** Resolves once all that `work` has changed is safe. */
async function change(work: (recordings: IDBObjectStore, pieces: IDBObjectStore) => void): Promise<void> {
  const base = await database()
  await new Promise<void>((resolve, reject) => {
    const turn = base.transaction(['recordings', 'pieces'], 'readwrite')
    turn.oncomplete = () => resolve()
    turn.onerror = turn.onabort = () => reject(turn.error)
    work(turn.objectStore('recordings'), turn.objectStore('pieces'))
  })
}

/** Bytes that are written at once: two seconds. */
const PORTION = 2 * BYTES_PER_SECOND

function joined(parts: Uint8Array[]): Uint8Array<ArrayBuffer> {
  const whole = new Uint8Array(parts.reduce((sum, part) => sum + part.length, 0))
  let place = 0
  for (const part of parts) {
    whole.set(part, place)
    place += part.length
  }
  return whole
}

/** Keeps a recording while it is made: `write` is for `startRecorder`. */
export function keepRecording(about: Pick<KeptRecording, 'owner' | 'subject' | 'name'>) {
  const at = Date.now()
  const id = `${at}-${randomId()}`
  let size = 0
  let waiting: Uint8Array<ArrayBuffer>[] = []
  let written: Promise<unknown> = Promise.resolve()
  void navigator.storage?.persist?.() // or the phone clears the recordings first when it needs room

  function save(seconds: number) {
    const bytes = joined(waiting) // the encoder's pieces are tiny: half an hour has fifty thousand
    waiting = []
    const piece: Piece = { id, at: size - bytes.length, bytes }
    written = written.then(() =>
      change((recordings, pieces) => {
        recordings.put({ ...about, id, at, seconds } satisfies KeptRecording)
        pieces.put(piece)
      }),
    )
    written.catch(() => {}) // told at the end
  }

  return {
    write(bytes: Uint8Array<ArrayBuffer>) {
      waiting.push(bytes)
      size += bytes.length
      if (waiting.reduce((sum, one) => sum + one.length, 0) >= PORTION)
        save(Math.round(size / BYTES_PER_SECOND))
    },
    /** Rejects when the phone could not keep all of it. */
    async end({ seconds }: Recording) {
      save(seconds)
      await written
    },
  }
}

async function all(): Promise<KeptRecording[]> {
  if (!globalThis.indexedDB) return []
  const base = await database()
  return request(base.transaction('recordings').objectStore('recordings').getAll())
}

/** What is kept of a subject, the newest first. */
export async function keptRecordings(owner: string, subject: string): Promise<KeptRecording[]> {
  return (await all()).filter((one) => one.owner === owner && one.subject === subject).reverse()
}

async function remove(kept: KeptRecording[]) {
  if (!kept.length) return
  await change((recordings, pieces) =>
    kept.forEach(({ id }) => {
      recordings.delete(id)
      pieces.delete(piecesOf(id))
    }),
  )
}

export async function openRecording({ id, name, seconds }: KeptRecording): Promise<Recording> {
  const base = await database()
  const pieces: Piece[] = await request(base.transaction('pieces').objectStore('pieces').getAll(piecesOf(id)))
  const file = new File(
    pieces.map(({ bytes }) => bytes),
    name,
    { type: 'audio/mpeg' },
  )
  return { file, seconds }
}

/** Once the service has a subject's recording, the copies go. */
export async function dropRecordings(owner: string, subject: string): Promise<void> {
  await remove(await keptRecordings(owner, subject))
}

const MONTH = 30 * 24 * 3600_000

/** What nobody has handed in by then is not wanted any more, and tells of people's homes: it goes, whoever made it. */
export const dropOldRecordings = async () => remove((await all()).filter(({ at }) => at < Date.now() - MONTH))
