import { expect, test } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import TextBox from '@/components/form/TextBox.vue'

test('a stored text that is longer than a new one may be stays whole', async () => {
  const stored = '长'.repeat(720)
  const text = ref('')
  const root = document.createElement('div')
  createApp(() =>
    h(TextBox, { modelValue: text.value, max: 500, 'onUpdate:modelValue': (typed) => (text.value = typed) }),
  ).mount(root)
  text.value = stored // its record arrives later than the page
  await nextTick()
  expect(root.querySelector('textarea')!.value).toBe(stored)
  expect(text.value).toBe(stored)
})
