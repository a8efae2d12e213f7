/*
 * Sets the lint rules for the whole repository and adds one of its own, which keeps imports inside
 * `src` flowing in one direction. That rule works out the folder of the importing file and of the
 * imported one, then looks the pair up in `sources`. The same table also decides which folders the
 * rule runs on, so a new folder needs an entry there to be checked at all.
 */
import { dirname, join, relative, resolve, sep } from 'node:path'
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'
import globals from 'globals'
import prettier from 'eslint-config-prettier'

/** Imports go one way, each folder from those named behind it; `src/routes.ts` and `src/config.ts` serve all. */
const sources = {
  pages: ['components', 'flows', 'api', 'records', 'utils', 'platform'],
  components: ['flows', 'api', 'records', 'utils', 'platform'],
  flows: ['api', 'records', 'utils', 'platform'],
  api: ['records', 'utils', 'platform'],
  records: ['utils', 'platform'],
  utils: ['records', 'platform'],
  platform: [],
}

/** Areas whose addresses have several first folders: the first one holds what they share. */
const AREAS = {
  crmManageGeneral: 'crmManage',
  questionnaireSurvey: 'evaluate',
  ranking: 'workBench',
}
/**
 * An area without an entry stands for itself. ranking and workBench both give 'workBench', so
 * their pages may import from each other.
 */
const areaOf = (folder) => AREAS[folder] ?? folder

/** The folder of `src` in which a file lies; screens also tell their area. */
const placeOf = (file) => relative(join(import.meta.dirname, 'src'), file).split(sep)

const oneWay = {
  create(context) {
    // For src/pages/ranking/index.vue this gives 'pages' and 'ranking'. The second part matters
    // only for pages.
    const [folder, area] = placeOf(context.filename)
    const check = ({ source }) => {
      // An export of local names has no source, and a bare package name such as 'vue' starts with
      // neither sign: both pass.
      if (!source || !/^[@.]/.test(source.value)) return
      // Both ways of writing a path end as parts below `src`: '@/api/tasks' becomes 'api' and
      // 'tasks', and a relative path is resolved from the importing file first.
      const target = source.value.startsWith('@/')
        ? source.value.slice(2).split('/')
        : placeOf(resolve(dirname(context.filename), source.value))
      // A path that leaves `src` begins with '..' and is caught before the table is asked. Targets
      // that are no key of `sources`, such as routes.ts, pass. So 'utils' importing from 'api' is
      // reported, while 'api' importing from 'utils' is not.
      if (target[0] === '..')
        context.report({ node: source, message: 'the application stands alone: only `src` is part of it' })
      else if (target[0] !== folder && target[0] in sources && !sources[folder]?.includes(target[0]))
        context.report({ node: source, message: `${folder} takes nothing from ${target[0]}` })
      else if (folder === 'pages' && target[0] === 'pages' && areaOf(target[1]) !== areaOf(area))
        context.report({ node: source, message: 'what two areas need moves to components, flows or records' })
    }
    // Re-exports are checked like imports, as they would otherwise carry a forbidden folder's
    // content through.
    return { ImportDeclaration: check, ExportNamedDeclaration: check, ExportAllDeclaration: check }
  },
}

/**
 * Later entries override earlier ones for the same file, so prettier stands last to switch off
 * rules that clash with its formatting.
 */
export default ts.config(
  { ignores: ['dist*', 'test-results', 'playwright-report'] },
  ...ts.configs.recommended,
  ...vue.configs['flat/recommended'],
  {
    files: ['**/*.{ts,js,vue}'],
    languageOptions: {
      globals: { ...globals.browser, ...globals.node },
      parserOptions: { parser: ts.parser },
    },
    rules: {
      'no-undef': 'off',
      'vue/multi-word-component-names': 'off',
      'vue/require-default-prop': 'off',
      'vue/no-v-html': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
    },
  },
  {
    // The phone's services are reached through platform/ alone, so that another shell can carry the application.
    files: ['src/**/*.{ts,vue}'],
    ignores: ['src/platform/**'],
    rules: {
      'no-restricted-globals': [
        'error',
        ...['localStorage', 'sessionStorage', 'navigator', 'history', 'location'].map((name) => ({
          name,
          message: 'use a service of src/platform',
        })),
      ],
    },
  },
  {
    files: Object.keys(sources).map((folder) => `src/${folder}/**`),
    plugins: { orvanta: { rules: { 'one-way': oneWay } } },
    rules: {
      'orvanta/one-way': 'error',
      'no-restricted-properties': [
        'error',
        {
          object: 'crypto',
          property: 'randomUUID',
          message: 'pages from plain http have none: use randomId',
        },
      ],
    },
  },
  prettier,
)
