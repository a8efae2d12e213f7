import { createApp, defineAsyncComponent } from 'vue'
import App from './App.vue'
import Navbar from '@/components/Navbar.vue'
import './style.css'
import { installHistory, showAddress } from '@/platform/pages/history'
import { installStack, open, type PageLoader } from '@/platform/pages/stack'
import { startPositionTrail } from '@/utils/positionTrail'
import { routes } from './routes'

// Screens are named in lower case; components that stand beside them begin with a capital.
const screens = import.meta.glob('./pages/**/[a-z]*.vue') as Record<string, PageLoader>
const known = new Set(routes)

function findPage(path: string): PageLoader | undefined {
  if (!known.has(path)) return undefined
  return screens[`.${path}.vue`] ?? (() => import('@/components/NotBuilt.vue'))
}

console.log('App Launch')
installStack(findPage, showAddress)
installHistory('pages/login/index')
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
void open('/pages/login/index').then(() => app.mount('#app'))
