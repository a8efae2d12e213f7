import { tellUploaded } from './feedback'

/** `fetch` for a large body: the mask tells how much of it has been sent, which `fetch` does not know. */
export function upload(
  url: string,
  { method = 'POST', headers, body, signal }: RequestInit,
): Promise<Response> {
  const request = new XMLHttpRequest()
  return new Promise<Response>((resolve, reject) => {
    request.open(method, url)
    for (const [name, value] of Object.entries(headers ?? {})) request.setRequestHeader(name, value)
    request.upload.onprogress = ({ loaded, total }) => tellUploaded(Math.floor((loaded / total) * 100))
    request.onload = () => resolve(new Response(request.responseText, { status: request.status }))
    request.onerror = () => reject(new TypeError('Failed to fetch'))
    request.onabort = () => reject(signal?.reason)
    signal?.addEventListener('abort', () => request.abort())
    request.send(body as FormData)
  }).finally(() => tellUploaded())
}
