import { createApp, defineAsyncComponent } from 'vue'
import App from './App.vue'
import Navbar from '@/components/Navbar.vue'
import './style.css'
import { installHistory, showAddress } from '@/platform/pages/history'
import { installStack, open, type PageLoader } from '@/platform/pages/stack'
import { guardTaps } from '@/platform/taps'
import { startPositionTrail } from '@/utils/positionTrail'
import Login from './pages/login/index.vue'

const ENTRY = '/pages/login/index'

/** The table of all other screens grows with the application: the login form does not wait for it. */
const findPage = (path: string): PageLoader =>
  path === ENTRY ? async () => ({ default: Login }) : async () => (await import('./screens')).loadScreen(path)

console.log('App Launch')
installStack(findPage, showAddress)
installHistory(ENTRY.slice(1))
startPositionTrail()
// tests in a browser open a screen by its address
if (import.meta.env.MODE !== 'production') Object.assign(window, { openPage: open })

const app = createApp(App)
  .component('Navbar', Navbar)
  .component(
    'WatermarkEditor',
    defineAsyncComponent(() => import('@/components/watermark/WatermarkEditor.vue')),
  )
// the splash of index.html stands until the first page can be drawn
void open(ENTRY).then(() => {
  app.mount('#app')
  guardTaps(document.querySelector('#app')!)
})
