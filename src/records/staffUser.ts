import type { Id } from './codes'

/** A colleague, as lists to choose from show them. */
export interface StaffUser {
  userId: Id
  /** The name that shows. */
  nickName?: string
  /** The account's name. */
  userName?: string
  phonenumber?: string
}

/** Colleagues whose names begin with one letter; without a name they stand at the end. */
export interface StaffGroup {
  groupName?: string
  userList?: StaffUser[]
}

/** Somebody who has been chosen. */
export interface StaffPick {
  name: string
  userId: Id
}

const OTHERS = '#'

/** As it shows; empty when there is none. */
export const nameOf = ({ nickName = '' }: StaffUser) => nickName.trim()

/** Asking for the language's own order takes a slow phone 70 ms the first time: single letters do without. */
const byLetter = (one: string, other: string) =>
  /^[A-Z]{2}$/.test(one + other) ? one.charCodeAt(0) - other.charCodeAt(0) : one.localeCompare(other)

/** Groups in the order of their letters. */
export const inOrder = (groups: StaffGroup[]): Required<StaffGroup>[] =>
  groups
    .map(({ groupName, userList = [] }) => ({ groupName: groupName?.toUpperCase() || OTHERS, userList }))
    .sort(({ groupName: one }, { groupName: other }) => {
      if (one === OTHERS || other === OTHERS) return Number(one === OTHERS) - Number(other === OTHERS)
      return byLetter(one, other)
    })

/** Who has the text in the name, the account or the phone number. */
export function matching(groups: Required<StaffGroup>[], text: string): Required<StaffGroup>[] {
  const part = text.trim()
  if (!part) return groups
  const fits = ({ nickName, userName, phonenumber }: StaffUser) =>
    [nickName, userName, phonenumber].some((value) => value?.includes(part))
  return groups
    .map(({ groupName, userList }) => ({ groupName, userList: userList.filter(fits) }))
    .filter(({ userList }) => userList.length)
}
