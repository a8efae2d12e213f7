import { $baseConfig } from '@/config'

/** The company texts that users of some tenants retype, in the order of the form. */
export const watchwords = [
  { name: 'vision', label: '企业愿景', expected: $baseConfig.watchword.vision, clearable: true },
  { name: 'mission', label: '企业使命', expected: $baseConfig.watchword.mission, clearable: false },
  { name: 'values', label: '管理理念', expected: $baseConfig.watchword.concept, clearable: false },
]

/** Chinese characters, ASCII letters and digits: blanks, punctuation and line breaks do not count. */
const letters = (text: string) => text.replace(/[^\u4e00-\u9fa5A-Za-z0-9]/g, '')

export const matches = (typed: string, expected: string) => letters(typed) === letters(expected)
