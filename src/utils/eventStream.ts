import { createParser } from 'eventsource-parser'
import { isEnded, NO_NETWORK, RequestFailure, serverUrl, type ApiResult } from './request'
import { endSession, storedToken } from './session'

/** A stream that is silent for so long has broken off. */
const LONGEST_SILENCE = 120_000

/**
 * Reads an answer that the back end writes piece by piece. Gives its refusal where it does not stream at all; rejects
 * when the stream breaks off.
 */
export async function readEventStream(
  path: string,
  {
    query,
    onPiece,
    signal,
  }: { query: Record<string, string>; onPiece: (text: string) => void; signal: AbortSignal },
): Promise<ApiResult | undefined> {
  const token = storedToken()
  const line = new AbortController()
  const hangUp = () => line.abort()
  signal.addEventListener('abort', hangUp)
  let timer: ReturnType<typeof setTimeout> | undefined
  const listen = () => {
    clearTimeout(timer)
    timer = setTimeout(hangUp, LONGEST_SILENCE)
  }
  listen()
  try {
    const response = await fetch(`${serverUrl(path)}?${new URLSearchParams(query)}`, {
      headers: { Authorization: token },
      cache: 'no-store',
      signal: line.signal,
    })
    if (response.status === 401) return refuse({ code: 401 }, token)
    if (!response.headers.get('content-type')?.includes('event-stream'))
      return refuse(await response.json(), token)
    const parser = createParser({ onEvent: ({ data }) => onPiece(data) })
    const text = response.body!.pipeThrough(new TextDecoderStream())
    for (const reader = text.getReader(); ; listen()) {
      const { done, value } = await reader.read()
      if (done) return undefined
      parser.feed(value)
    }
  } catch (error) {
    throw error instanceof RequestFailure ? error : new RequestFailure(NO_NETWORK, 'lost', { cause: error })
  } finally {
    clearTimeout(timer)
  }
}

function refuse(answer: ApiResult, token: string): ApiResult {
  if (isEnded(answer)) endSession(token)
  return answer
}
