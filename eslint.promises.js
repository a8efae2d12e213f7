import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

/**
 * A promise that nobody waits for loses its failure: who means it writes `void`, or gives it the type `Calm`. The rule
 * needs the types of the whole application, which take longer than all other rules: they have a run of their own.
 */
export default ts.config(ts.configs.base, ...vue.configs['flat/base'], {
  files: ['{src,backend,tests}/**/*.{ts,vue}'],
  linterOptions: { reportUnusedDisableDirectives: 'off' },
  languageOptions: {
    parserOptions: {
      parser: ts.parser,
      project: 'tsconfig.node.json',
      extraFileExtensions: ['.vue'],
      tsconfigRootDir: import.meta.dirname,
    },
  },
  rules: {
    '@typescript-eslint/no-floating-promises': [
      'error',
      { allowForKnownSafePromises: [{ from: 'file', name: 'Calm' }] },
    ],
  },
})
