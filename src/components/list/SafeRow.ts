import { defineComponent, h, shallowRef } from 'vue'
import { onDrawFault } from '@/platform/drawFault'

/** A row that can't be drawn says so, and the others stay. */
export default defineComponent({
  props: { row: { type: null, required: true } },
  setup(props, { slots }) {
    const failed = shallowRef<unknown>()
    onDrawFault(() => (failed.value = props.row))
    return () => {
      try {
        if (failed.value !== props.row) return slots.default?.()
      } catch (error) {
        console.error(error)
      }
      return h('p', { class: 'card' }, '加载失败')
    }
  },
})
