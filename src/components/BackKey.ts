import { defineComponent } from 'vue'
import { usePage } from '@/platform/pages'

/**
 * While it is there, the phone's back key closes what it stands in instead of leaving the page:
 *
 *   <BackKey v-if="shown" @press="shown = false" />
 */
export default defineComponent({
  emits: ['press'],
  setup(_, { emit }) {
    usePage().onBackKey(() => {
      emit('press')
      return true
    })
    return () => null
  },
})
