import markdownIt, { type Token } from 'markdown-it'

/** A paragraph, list, table … : what stands on the highest level of a text. */
export type Block = Token[]

/** HTML stays the text that it is; a line break of the text is one on the screen. */
const markdown = markdownIt({ html: false, breaks: true })

function split(tokens: Token[]): Block[] {
  const blocks: Block[] = []
  let block: Block = []
  for (const token of tokens) {
    block.push(token)
    if (token.level > 0 || token.nesting > 0) continue
    blocks.push(block)
    block = []
  }
  return blocks
}

/** Where a line begins. */
function startOf(text: string, line: number): number {
  let start = 0
  for (let count = 0; count < line; count++) start = text.indexOf('\n', start) + 1
  return start
}

/**
 * Reads a text that grows at its end. Blocks before the last one do not change any more: they are read once, and stay the
 * same objects, so that only the last one is drawn anew.
 */
export function createReader() {
  let finished: Block[] = []
  let finishedText = ''

  return (text: string): Block[] => {
    if (!text.startsWith(finishedText)) [finished, finishedText] = [[], '']
    const rest = text.slice(finishedText.length)
    const blocks = split(markdown.parse(rest, {}))
    const last = blocks.at(-1)
    if (blocks.length > 1) {
      finished = [...finished, ...blocks.slice(0, -1)]
      finishedText += rest.slice(0, startOf(rest, last![0]!.map![0]))
    }
    return last ? [...finished, last] : finished
  }
}
