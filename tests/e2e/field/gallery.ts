/** The pieces that nurses use at the bedside, on a page of their own, which the application does not know. */
import { createApp } from 'vue'
import App from '@/App.vue'
import Navbar from '@/components/Navbar.vue'
import '@/style.css'
import { masked } from '@/platform/feedback'
import { installStack, open } from '@/platform/pages/stack'
import { request } from '@/utils/request'

installStack(
  () => () => import('./Gallery.vue'),
  () => {},
)
createApp(App).component('Navbar', Navbar).mount('#app')
void open('/gallery')

const encodeMp3 = async (track: MediaStreamTrack) => (await import('@/platform/mp3')).encodeMp3(track)
export type Encode = typeof encodeMp3

/** A form with a long recording, as a call leaves one. */
function sendRecording() {
  const form = new FormData()
  form.append('file', new File([new Uint8Array(4_000_000)], 'call.mp3'))
  void masked('提交中', () => request('POST', '/file/uploadFileWithBiz', form))
}
export type Send = typeof sendRecording

Object.assign(window, { encodeMp3, sendRecording })
