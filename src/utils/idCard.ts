export interface IdCardFacts {
  /** "yyyy-MM-dd" */
  birthday: string
  age: number
  gender: '男' | '女'
}

/** Reads an 18-character ID number. Throws when its form is wrong; date and check character are not verified. */
export function parseIDCard(id: string): IdCardFacts {
  if (!/^\d{17}[\dXx]$/.test(id)) throw new Error('身份证号码格式不正确')
  const [year, month, day] = [id.slice(6, 10), id.slice(10, 12), id.slice(12, 14)]
  const now = new Date()
  const toCome =
    now.getMonth() + 1 < Number(month) ||
    (now.getMonth() + 1 === Number(month) && now.getDate() < Number(day))
  return {
    birthday: `${year}-${month}-${day}`,
    age: now.getFullYear() - Number(year) - (toCome ? 1 : 0),
    gender: Number(id[16]) % 2 ? '男' : '女',
  }
}
