import { spawnSync } from 'node:child_process'

/** The system's Chromium, or the one that `CHROMIUM` names; empty when there is none. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const names = 'command -v chromium chromium-browser google-chrome | head -n 1'
  return spawnSync('sh', ['-c', names], { encoding: 'utf8' }).stdout.trim()
}
