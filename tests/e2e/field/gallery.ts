/** The pieces that nurses use at the bedside, on a page of their own, which the application does not know. */
import { createApp } from 'vue'
import App from '@/App.vue'
import Navbar from '@/components/Navbar.vue'
import '@/style.css'
import { installStack, open } from '@/platform/pages/stack'

installStack(
  () => () => import('./Gallery.vue'),
  () => {},
)
createApp(App).component('Navbar', Navbar).mount('#app')
void open('/gallery')

const encodeMp3 = async (track: MediaStreamTrack) => (await import('@/platform/mp3')).encodeMp3(track)
Object.assign(window, { encodeMp3 })
export type Encode = typeof encodeMp3
