import { digits } from './core.ts'

const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2]

/** By the name of a sample person. */
export const isWoman = (name: string) => /[秀芳贞英花丽娥琴珍兰珠妹芬淑美凤娣]/.test(name)

/** A sample ID number: region, birthday as "yyyyMMdd", a number that is odd for men, and the check digit. */
export function idNumber(region: string, birthday: string, number: number, woman: boolean) {
  const body = region + birthday + digits((number * 2 + (woman ? 0 : 1)) % 1000, 3)
  const sum = WEIGHTS.reduce((total, weight, index) => total + weight * Number(body[index]), 0)
  return body + '10X98765432'[sum % 11]
}
