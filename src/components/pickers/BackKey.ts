import { defineComponent } from 'vue'
import { usePage } from '@/platform/pages'

/** Draws nothing. While it stands, the phone's back key is heard here instead of leaving the page. */
export default defineComponent({
  emits: { press: () => true },
  setup(_, { emit }) {
    usePage().onBackKey(() => {
      emit('press')
      return true
    })
    return () => null
  },
})
