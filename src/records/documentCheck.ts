/** A passed check, kept on the phone; it holds nothing of the ID number. */
export interface DocumentCheckRecord {
  curDate: number
  expireDate: number
}
