import { createApp, defineAsyncComponent } from 'vue'
import App from './App.vue'
import Navbar from '@/components/Navbar.vue'
import './style.css'
import { installHistory, showAddress } from '@/platform/pages/history'
import { fetchAhead, installStack, open, topPage, type PageLoader } from '@/platform/pages/stack'
import { guardKeys } from '@/platform/keys'
import { guardTaps } from '@/platform/taps'
import { startPositionTrail } from '@/utils/positionTrail'
import { keepLine } from '@/utils/role'
import Login from './pages/login/index.vue'

const ENTRY = '/pages/login/index'
const SHELLS = new Set([ENTRY.slice(1), 'pages/index/index'])

function findPage(path: string): PageLoader {
  if (path === ENTRY) return async () => ({ default: Login }) // needed at every start
  return async () => (await import('./screens')).loadScreen(path) // long tables, which the form can do without
}

/** While a screen is read, those that it leads to arrive. The tab shell knows better: it has the user's menu. */
async function fetchNear(route: string) {
  if (SHELLS.has(route)) return
  const { screensNear } = await import('./screens')
  void fetchAhead(screensNear(`/${route}`))
}

console.log('App Launch')
installStack(findPage, () => {
  keepLine(topPage()!)
  showAddress()
  void fetchNear(topPage()!.route)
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
// long after the start, which has enough to do
setTimeout(() => {
  import('@/platform/keptRecordings').then(({ dropOldRecordings }) => dropOldRecordings()).catch(console.warn)
}, 10_000)
// the splash of index.html stands until the first page can be drawn
void open(ENTRY).then(() => {
  app.mount('#app')
  guardTaps(document.querySelector('#app')!)
  guardKeys()
})
