import { createHash } from 'node:crypto'

/**
 * What a page of the application may run, show and ask. A browser refuses everything else, so whatever comes from another
 * host needs its setting in this table, under what the page does with it: `connect-src` to ask, `img-src` for pictures,
 * `media-src` for sound, `frame-src` for a page within the page. Addresses of the own host are no matter.
 */
const FROM_SETTINGS = {
  'connect-src': [
    'VITE_BASE_URL',
    'VITE_IMAGE_SERVER',
    'VITE_INFLUX_URL',
    'VITE_MESSAGING_HOST',
    'VITE_HEALTH_DEVICE_URL',
    'VITE_MAP_URL',
  ],
  'img-src': ['VITE_BASE_URL', 'VITE_IMAGE_SERVER', 'VITE_MAP_TILES'],
  'media-src': ['VITE_BASE_URL', 'VITE_IMAGE_SERVER'],
  'frame-src': ['VITE_BACK_OFFICE', 'VITE_BACK_OFFICE_ACCEPTANCE', 'VITE_BACK_OFFICE_PRODUCTION'],
}

const ALWAYS = {
  'default-src': "'none'",
  'script-src': "'self' 'wasm-unsafe-eval' blob:", // the decoders of codes and documents, the recorder
  'style-src': "'self' 'unsafe-inline'",
  'img-src': "'self' data: blob:",
  'media-src': "'self' data: blob:",
  'font-src': "'self' data:",
  'connect-src': "'self' data: blob:",
  'frame-src': "'self'",
  'worker-src': "'self' blob:",
  'manifest-src': "'self'",
  'base-uri': "'none'",
  'form-action': "'none'",
  'frame-ancestors': "'none'",
}

const hostOf = (address = '') => /^\w+:\/\/[^/]+/.exec(address)?.[0]

/** The value of the header `Content-Security-Policy` for a build with these settings, by the text of `index.html`. */
export function contentPolicy(html, settings) {
  const scripts = [...html.matchAll(/<script>(.*?)<\/script>/gs)].map(
    ([, script]) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`,
  )
  return Object.entries(ALWAYS)
    .map(([directive, sources]) => {
      const hosts = (FROM_SETTINGS[directive] ?? []).map((name) => hostOf(settings[name])).filter(Boolean)
      const own = directive === 'script-src' ? scripts : []
      return [directive, sources, ...own, ...new Set(hosts)].join(' ')
    })
    .join('; ')
}
