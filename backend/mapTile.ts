/** Draws the squares of a plain street map, anywhere in the world: enough to see where one is and how far one moves. */
const SIZE = 256
const NAMES = '康宁路 福寿路 安泰路 平江路 松柏路 长乐路 和顺路 春晖路 桂花路 梅园路 银杏路 清风路'.split(' ')
const SIDES = '东西南北'

interface Kind {
  /** The level at which one square holds one street of this kind. */
  level: number
  width: number
  colour: string
}
const KINDS: Kind[] = [
  { level: 17, width: 5, colour: '#fff' },
  { level: 15, width: 9, colour: '#fff' },
  { level: 13, width: 13, colour: '#fbe3a1' },
]
/** Streets nearer than this, in pixels, are left out. */
const NEAREST = 60

interface Street {
  at: number
  name: string
  kind: Kind
}

/** The streets that cross a square in one direction. */
function streetsOf(zoom: number, square: number, isUpright: boolean): Street[] {
  return KINDS.flatMap((kind) => {
    const apart = SIZE * 2 ** (zoom - kind.level)
    if (apart < NEAREST) return []
    const first = Math.floor((square * SIZE - kind.width) / apart)
    const last = Math.ceil(((square + 1) * SIZE + kind.width) / apart)
    return Array.from({ length: last - first + 1 }, (_, index) => {
      const number = first + index
      const at = (number + 0.4) * apart - square * SIZE
      const side = SIDES[(number & 1) + (isUpright ? 0 : 2)]!
      return { at, name: NAMES[(number * 7 + kind.level) % NAMES.length]!.replace('路', `${side}路`), kind }
    }).filter(({ at }) => at > -kind.width && at < SIZE + kind.width)
  })
}

const line = ({ at, kind: { width, colour } }: Street, isUpright: boolean) =>
  isUpright
    ? `<rect x="${at - width / 2}" y="0" width="${width}" height="${SIZE}" fill="${colour}"/>`
    : `<rect x="0" y="${at - width / 2}" width="${SIZE}" height="${width}" fill="${colour}"/>`

/** Where a name can stand between the streets that cross its own; none when it has no room. */
function roomFor(length: number, crossing: Street[]): number | undefined {
  const edges = [0, ...crossing.map(({ at }) => at).sort((a, b) => a - b), SIZE]
  const index = edges.findIndex((edge, number) => edges[number + 1]! - edge > length + 24)
  return index < 0 ? undefined : (edges[index]! + edges[index + 1]!) / 2
}

function label({ at, name }: Street, isUpright: boolean, crossing: Street[]) {
  const middle = roomFor(name.length * 13, crossing)
  if (middle === undefined || at < 12 || at > SIZE - 12) return '' // the square's edge would cut it
  if (!isUpright) return `<text x="${middle}" y="${at + 4}">${name}</text>`
  const first = middle - ((name.length - 1) * 13) / 2 + 4
  return [...name].map((sign, index) => `<text x="${at}" y="${first + index * 13}">${sign}</text>`).join('')
}

export function mapTile(zoom: number, x: number, y: number): string {
  const upright = streetsOf(zoom, x, true)
  const level = streetsOf(zoom, y, false)
  const lines = [
    ...level.map((street) => line(street, false)),
    ...upright.map((street) => line(street, true)),
  ]
  const names = [
    ...level.map((street) => label(street, false, upright)),
    ...upright.map((street) => label(street, true, level)),
  ]
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}" font-family="sans-serif" ` +
    `font-size="12" text-anchor="middle" fill="#566373">` +
    `<rect width="${SIZE}" height="${SIZE}" fill="#e9edf1"/>${lines.join('')}` +
    `<g paint-order="stroke" stroke="#fff" stroke-width="3">${names.join('')}</g></svg>`
  )
}
