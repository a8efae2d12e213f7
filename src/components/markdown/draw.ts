import { h, type VNodeArrayChildren } from 'vue'
import type { Token } from 'markdown-it'

/** Where a link of a text from outside may lead. */
const SAFE = /^(https?|tel|mailto):/i

const link = (address: string, content: VNodeArrayChildren) =>
  SAFE.test(address)
    ? h('a', { href: address, target: '_blank', rel: 'noopener noreferrer' }, content)
    : content

function element({ type, tag, hidden, ...token }: Token, content: VNodeArrayChildren) {
  if (hidden) return content // the paragraphs of a dense list
  if (type === 'link_open') return link(String(token.attrs?.find(([name]) => name === 'href')?.[1]), content)
  // the screen has headings of its own
  if (type === 'heading_open') return h('p', { class: ['heading', tag] }, content)
  const attributes = Object.fromEntries(token.attrs ?? []) // of a list's first number, or a column's side
  return tag === 'table' ? h('div', { class: 'table' }, [h('table', content)]) : h(tag, attributes, content)
}

function leaf(token: Token): VNodeArrayChildren[number] {
  switch (token.type) {
    case 'inline':
      return draw(token.children ?? [])
    case 'fence':
    case 'code_block':
      return h('pre', [h('code', token.content)])
    case 'code_inline':
      return h('code', token.content)
    case 'softbreak':
    case 'hardbreak':
      return h('br')
    case 'hr':
      return h('hr')
    case 'image': // loading it would tell a stranger what has been asked
      return link(String(token.attrs?.find(([name]) => name === 'src')?.[1]), [token.content || '图片'])
    default:
      return token.content
  }
}

/** Markdown's tokens as elements of the page: nothing of the text is taken for HTML. */
export function draw(tokens: Token[]): VNodeArrayChildren {
  const open: { token?: Token; content: VNodeArrayChildren }[] = [{ content: [] }]
  for (const token of tokens) {
    if (token.nesting > 0) open.push({ token, content: [] })
    else if (token.nesting < 0) {
      const { token: opener, content } = open.pop()!
      open.at(-1)!.content.push(element(opener!, content) as VNodeArrayChildren[number])
    } else open.at(-1)!.content.push(leaf(token))
  }
  return open[0]!.content
}
