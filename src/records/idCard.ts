/** What was read from the portrait side of an ID card. */
export interface IdCardInfo {
  name: string
  /** As printed: 男 or 女. */
  gender: string
  nationality: string
  birthDate: string
  address: string
  idnumber: string
}
