import type { Fact } from '@/components/FactList.vue'
import { maskSensitiveInfo } from '@/utils/texts'

interface Person {
  name: string
  phone?: string
  sex?: string
  age?: number
}

/** The first three digits, and what follows the seventh. */
export const maskedPhone = (phone?: string) => maskSensitiveInfo(phone, 3, 7)

/** Somebody to be evaluated, in a list; `id` is the number of the ID card as the list masks it. */
export const personFacts = ({ name, phone, sex, age }: Person, id: string): Fact[] => [
  { label: '姓名：', text: name, strong: true },
  ...(phone === undefined ? [] : [{ label: '电话：', text: maskedPhone(phone), phone }]),
  { label: '性别：', text: sex },
  ...(age === undefined ? [] : [{ label: '年龄：', text: age }]),
  { label: '身份证号：', text: id, wide: true },
]

/** Cards of done evaluations: only a whole number has something to hide. */
export const maskWholeId = (id = '') => (id.length < 18 ? id : maskSensitiveInfo(id, 6, 14))
