import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { parseEnv } from 'node:util'
import vue from '@vitejs/plugin-vue'
import { VantResolver } from '@vant/auto-import-resolver'
import components from 'unplugin-vue-components/vite'
import { defineConfig, loadEnv, type Plugin, type Rolldown } from 'vite'
import { localBackend } from './backend/server.ts'
import { SAMPLE_PASSWORD, users } from './backend/users.ts'
import { contentPolicy } from './scripts/contentPolicy.js'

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
      const named = roles.map(({ roleKey, roleName }) => `${roleName} (${roleKey})`).join(', ')
      const role = roles.length > 2 ? 'every menu' : named
      console.log(`  ${phone}  ${nickName}  ${role}${tenant === 5 ? '' : `, tenant ${tenant}`}`)
    }
  }
  return {
    name: 'sample-accounts',
    configureServer: (server) => void server.httpServer?.once('listening', print),
    configurePreviewServer: (server) => void server.httpServer.once('listening', print),
  }
}

/** The kit's icons stand in its style sheet; the copy on a stranger's server, which it also names, is never asked for. */
const ownIcons: Plugin = {
  name: 'own-icons',
  enforce: 'pre',
  transform: (code, id) =>
    id.includes('/vant/es/icon/index.css')
      ? code.replace(/,\s*url\(\/\/[^)]*\) format\("woff"\)/, '')
      : undefined,
}

const START = fileURLToPath(new URL('./index.html', import.meta.url))

/**
 * What the start needs, the browser compiles while the file arrives, not piece by piece while the form is drawn. Browsers
 * that don't know the line take it for the comment that it is.
 */
const compiledOnArrival: Plugin = {
  name: 'compiled-on-arrival',
  generateBundle: {
    order: 'post', // it has to be the file's first line
    handler(_, files) {
      for (const file of Object.values(files))
        if ('code' in file && file.facadeModuleId === START)
          file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
    },
  },
}

/** A module that did not arrive can be asked for again: see `bringFirst`. */
const retriedImports: Plugin = {
  name: 'retried-imports',
  transform(code, id) {
    if (!id.endsWith('vite/preload-helper.js')) return undefined
    const own = code.replace('export const __vitePreload', 'const preload')
    if (own === code)
      throw new Error('Vite imports modules in another way by now: nothing would fetch them first')
    return `import { bringFirst } from '@/platform/bringFirst'
${own}
export const __vitePreload = (load, files) => bringFirst(files).then(() => preload(load, files))`
  },
}

/** The build collects the licences of packages; the decoders within PDF.js have licences of their own. */
const decoderLicences: Plugin = {
  name: 'decoder-licences',
  generateBundle() {
    const texts = ['JBIG2', 'OPENJPEG', 'QCMS'].map((name) =>
      readFileSync(`node_modules/pdfjs-dist/wasm/LICENSE_${name}`, 'utf8'),
    )
    this.emitFile({ type: 'asset', fileName: 'licences-pdf.txt', source: texts.join('\n\n') })
  },
}

/** What whoever deploys a build has to know. */
function tellDeployer(settings: Record<string, string>, policy: string) {
  const samples = parseEnv(readFileSync('.env', 'utf8'))
  const names = Object.keys(settings)
  const missing = names.filter((name) => !settings[name] || settings[name].includes('example.com'))
  const known = names.filter(
    (name) => /_(KEY|TOKEN)$/.test(name) && settings[name] && settings[name] === samples[name],
  )
  if (missing.length)
    console.warn(
      `Settings that are empty or still examples; what needs them will not work: ${missing.join(', ')}`,
    )
  if (known.length)
    console.warn(`Everybody knows these keys, they are the public samples: ${known.join(', ')}`)
  console.log(`The host of this build has to send the header\nContent-Security-Policy: ${policy}`)
}

/**
 * Files come over a slow line one round trip after another, so screens share a few: what the login form needs, what most
 * screens need, and a room of each area. What a single screen needs comes with it.
 */
const ROOMS =
  /\/src\/(?:components|flows|records|pages)\/(care|longCareDropIn|homeVisit|leasing|assistive\w*|board)\//
const AREAS: Record<string, string> = {
  care: 'care',
  longCareDropIn: 'care',
  homeVisit: 'care',
  board: 'board',
}
const chunks: Rolldown.CodeSplittingOptions = {
  groups: [
    { name: 'start', tags: ['$initial'], priority: 3 },
    {
      name: 'shared',
      test: (id) => /\/node_modules\/(@?vant|vue)\/|\/src\//.test(id) && !ROOMS.test(id),
      minShareCount: 8,
      priority: 2,
    },
    {
      name: (id) => {
        const room = ROOMS.exec(id)?.[1]
        return room ? (AREAS[room] ?? 'leasing') : null
      },
      debugName: 'areas',
      minShareCount: 2,
      priority: 1,
    },
  ],
}

export default defineConfig(({ mode, command }) => {
  const settings = loadEnv(mode, process.cwd(), 'VITE_')
  const policy = contentPolicy(readFileSync('index.html', 'utf8'), settings)
  const headers = { 'Content-Security-Policy': policy }
  if (command === 'build' && mode === 'production') tellDeployer(settings, policy)
  // the local back end checks with the same sample keys that the application uses
  Object.assign(process.env, settings)
  return {
    plugins: [
      vue(),
      ownIcons,
      retriedImports,
      compiledOnArrival,
      decoderLicences,
      components({ dts: false, dirs: [], resolvers: [VantResolver({ importStyle: !process.env.VITEST })] }),
      ...(process.env.VITEST ? [] : [localBackend(), sampleAccounts()]),
    ],
    resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
    // known from the start, so that the dev server does not reload a screen that brings a new control
    optimizeDeps: { include: ['vant/es', 'vant/es/*/style/index', 'jsencrypt', 'leaflet'] },
    server: { port, strictPort: true, headers },
    preview: { port, host: true, strictPort: true, headers },
    build: {
      target: 'es2022',
      outDir: folderOf(mode),
      // a file that needs no others is named, too
      modulePreload: {
        resolveDependencies: (file, others, { hostType }) =>
          hostType === 'js' && !others.length ? [file] : others,
      },
      chunkSizeWarningLimit: 800,
      license: { fileName: 'licences.md' },
      rolldownOptions: { output: { codeSplitting: chunks } },
    },
  }
})
