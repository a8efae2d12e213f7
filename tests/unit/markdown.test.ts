import { createApp, h, nextTick, reactive } from 'vue'
import { expect, test } from 'vitest'
import MarkdownText from '@/components/markdown/MarkdownText.vue'

function show(text: string) {
  const props = reactive({ text })
  const element = document.createElement('div')
  createApp(() => h(MarkdownText, props)).mount(element)
  return { element, props }
}

test('nothing of an answer is taken for HTML, and links lead only where a phone may go', () => {
  const { element } = show(
    [
      '<img src=x onerror=alert(1)> **fett**',
      '[a](javascript:alert(1)) [b](https://example.com/?a=1&b=2) [c](intent://x) [d](tel:120)',
      '![Bild](https://stranger.example/pixel.png)',
    ].join('\n\n'),
  )
  expect(element.querySelector('img')).toBeNull()
  expect(element.textContent).toContain('<img src=x onerror=alert(1)>')
  const links = [...element.querySelectorAll('a')].map((link) => link.getAttribute('href'))
  expect(links).toEqual(['https://example.com/?a=1&b=2', 'tel:120', 'https://stranger.example/pixel.png'])
})

test('a text that arrives in pieces reads like one that came at once, and finished blocks stay as they are', async () => {
  const text =
    '# Heute\n\nZeile 1\nZeile 2\n\n| a | b |\n| --- | ---: |\n| 1 | 2 |\n\n- x\n- y\n  1. z\n\n```\ncode **a**\n\nb\n```\nEnde'
  const growing = show('')
  let first: Element | null = null
  for (let length = 1; length <= text.length; length++) {
    growing.props.text = text.slice(0, length)
    await nextTick()
    if (length === text.indexOf('| 1')) first = growing.element.querySelector('.heading')
  }
  expect(growing.element.innerHTML).toBe(show(text).element.innerHTML)
  expect(growing.element.querySelector('.heading')).toBe(first)
  expect(growing.element.querySelector('pre')!.textContent).toBe('code **a**\n\nb\n')
})
