/**
 * The build calls this before every `import()`, with the files that it needs. Nearly all browsers remember a module that
 * did not arrive, and never ask for it again: after a moment without a line its screen would stay closed until the next
 * start. What is fetched can be asked for again, and the import then finds it on the phone.
 */
const arrivals = new Map<string, Promise<void>>()
const TIMEOUT = 60_000

async function bring(address: string) {
  const answer = await fetch(address, { signal: AbortSignal.timeout(TIMEOUT) })
  if (!answer.ok) throw new Error(`${address} answered ${answer.status}`)
  await answer.arrayBuffer()
}

export async function bringFirst(files: string[] = []) {
  const start = document.querySelector<HTMLScriptElement>('script[type=module]')!.src
  const modules = files.filter((file) => file.endsWith('.js') && !start.endsWith(file))
  await Promise.all(
    modules.map((file) => {
      const arrival = arrivals.get(file) ?? bring(import.meta.env.BASE_URL + file)
      arrivals.set(file, arrival)
      return arrival.catch((error) => {
        arrivals.delete(file)
        throw new DOMException(String(error), 'NetworkError') // neither camera nor microphone is to blame
      })
    }),
  )
}
