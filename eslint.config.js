import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'
import globals from 'globals'
import prettier from 'eslint-config-prettier'

/** Imports go one way: pages → components and flows → api, records, utils → platform. */
const layers = {
  pages: [],
  components: ['pages'],
  flows: ['pages'],
  api: ['pages', 'components', 'flows'],
  records: ['pages', 'components', 'flows', 'api'],
  utils: ['pages', 'components', 'flows'],
  platform: ['pages', 'components', 'flows', 'api', 'records', 'utils'],
}

const oneWay = Object.entries(layers).map(([folder, above]) => ({
  files: [`src/${folder}/**`],
  rules: {
    'no-restricted-imports': [
      'error',
      {
        patterns: [
          ...above.map((name) => ({
            group: [`@/${name}/*`, `@/${name}`],
            message: `${folder} stands below ${name}`,
          })),
          { group: ['**/backend/**'], message: 'the application knows the back end only by its addresses' },
          ...(folder === 'pages'
            ? [{ group: ['@/pages/*'], message: 'what two areas need moves to components, flows or records' }]
            : []),
        ],
      },
    ],
  },
}))

export default ts.config(
  { ignores: ['dist', 'dist-demo', 'test-results', 'playwright-report'] },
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
  ...oneWay,
  prettier,
)
