const AT_HOME = 1
export const BY_PHONE = 2

/** For a `<TimeDialog>`: how the customer is adapted. */
export const wayQuestion = {
  label: '选择适配类型',
  required: true,
  options: [
    { text: '上门适配', value: AT_HOME },
    { text: '电话适配', value: BY_PHONE },
  ],
  missing: '适配类型不能为空',
}

/** The same: whether devices that go back are fetched from the customer's home. */
export const pickUpQuestion = {
  label: '师傅上门取件：',
  options: [
    { text: '是', value: '1' },
    { text: '否', value: '0' },
  ],
  missing: '请选择是否上门取件！',
  preset: '' as const,
}
