import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { VantResolver } from '@vant/auto-import-resolver'
import components from 'unplugin-vue-components/vite'
import { defineConfig, loadEnv, type Plugin } from 'vite'
import { localBackend } from './backend/server.ts'
import { SAMPLE_PASSWORD, users } from './backend/users.ts'

const port = Number(process.env.PORT) || 5173

/** The build for the real service; every other one belongs to the server that shows it, and is replaced with it. */
const folderOf = (mode: string) => (mode === 'production' ? 'dist' : `node_modules/.cache/${mode}-${port}`)

/** Tells a newcomer where to look and how to log in. */
function sampleAccounts(): Plugin {
  const print = () => {
    console.log(
      `\n  Orvanta: http://localhost:${port}/\n\n  Sample accounts, all with the password ${SAMPLE_PASSWORD}:`,
    )
    for (const { phone, nickName, roles, tenant } of users) {
      const role = roles.length > 1 ? 'every menu' : `${roles[0]!.roleName} (${roles[0]!.roleKey})`
      console.log(`  ${phone}  ${nickName}  ${role}${tenant === 5 ? '' : `, tenant ${tenant}`}`)
    }
  }
  return {
    name: 'sample-accounts',
    configureServer: (server) => void server.httpServer?.once('listening', print),
    configurePreviewServer: (server) => void server.httpServer.once('listening', print),
  }
}

export default defineConfig(({ mode, command }) => {
  const settings = loadEnv(mode, process.cwd(), 'VITE_')
  const missing = Object.keys(settings).filter((name) => !settings[name])
  if (command === 'build' && mode === 'production' && missing.length) {
    console.warn(`This build lacks settings, and what needs them will not work: ${missing.join(', ')}`)
  }
  // the local back end checks with the same sample keys that the application uses
  Object.assign(process.env, settings)
  return {
    plugins: [
      vue(),
      components({ dts: false, dirs: [], resolvers: [VantResolver({ importStyle: !process.env.VITEST })] }),
      ...(process.env.VITEST ? [] : [localBackend(), sampleAccounts()]),
    ],
    resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
    // known from the start, so that the dev server does not reload a screen that brings a new control
    optimizeDeps: { include: ['vant/es', 'vant/es/*/style/index', 'jsencrypt', 'leaflet'] },
    server: { port, host: true, strictPort: true },
    preview: { port, host: true, strictPort: true },
    build: {
      target: 'es2022',
      outDir: folderOf(mode),
      chunkSizeWarningLimit: 800,
    },
  }
})
