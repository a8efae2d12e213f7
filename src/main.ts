import { createApp, defineAsyncComponent } from 'vue'
import App from './App.vue'
import Navbar from '@/components/Navbar.vue'
import './style.css'
import { installHistory, showAddress } from '@/platform/pages/history'
import { installStack, open, topPage, type PageLoader } from '@/platform/pages/stack'
import { guardTaps } from '@/platform/taps'
import { startPositionTrail } from '@/utils/positionTrail'
import { keepLine } from '@/utils/role'
import Login from './pages/login/index.vue'
import { routes } from './routes'

const ENTRY = '/pages/login/index'
const known = new Set<string>(routes)

function findPage(path: string): PageLoader | undefined {
  if (path === ENTRY) return async () => ({ default: Login }) // needed at every start
  if (!known.has(path)) return undefined
  return async () => (await import('./screens')).loadScreen(path) // a long table, which the form can do without
}

console.log('App Launch')
installStack(findPage, () => {
  keepLine(topPage()!)
  showAddress()
})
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
