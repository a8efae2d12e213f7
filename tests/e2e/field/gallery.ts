/** The pieces that nurses use at the bedside, on a page of their own: served by the dev server, never built. */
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
