import { spawnSync } from 'node:child_process'

/**
 * The system's Chromium, or the one that `CHROMIUM` names; empty when there is none. The shell without windows comes first:
 * it needs less than half the processor's time.
 */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const names = 'chromium-headless-shell chromium chromium-browser google-chrome'
  const look = `for name in ${names}; do command -v $name && break; done`
  return spawnSync('sh', ['-c', look], { encoding: 'utf8' }).stdout.trim()
}
