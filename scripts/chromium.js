import { spawnSync } from 'node:child_process'

/** The system's Chromium, or the one that `CHROMIUM` names; empty when there is none. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const look = 'for name in chromium chromium-browser google-chrome; do command -v $name && break; done'
  return spawnSync('sh', ['-c', look], { encoding: 'utf8' }).stdout.trim()
}
