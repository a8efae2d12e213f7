/** A value of a back-office dictionary: the label is shown, the value is sent. */
export interface DictEntry {
  dictLabel: string
  dictValue: string
}
