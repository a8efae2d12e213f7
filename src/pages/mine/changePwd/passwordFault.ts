export interface PasswordForm {
  phone: string
  /** The code of the SMS. */
  veriCode: string
  password: string
  tPassword: string
  /** Where several accounts share the phone number. */
  userName: string
}

export const isPhone = (text: string) => /^1\d{10}$/.test(text)

/** Why a new password is not sent, in the order in which the user is told. */
const CHECKS: [isWrong: (form: PasswordForm) => boolean, notice: string][] = [
  [({ phone }) => !isPhone(phone), '手机号格式错误，请重新输入'],
  [({ veriCode }) => !veriCode, '验证码为空，请重新输入'],
  [({ password, tPassword }) => password !== tPassword, '两次输入密码不一致，请重新输入'],
  [({ password }) => password.length < 8, '密码长度最少为8位，请重新输入'],
  [({ password }) => password.length > 20, '密码长度最长为20位，请重新输入'],
  [
    ({ password }) => !/[A-Za-z]/.test(password) || !/[0-9]/.test(password) || /\s/.test(password),
    '密码必须包含字母和数字，且不能包含空格',
  ],
]

export const passwordFault = (form: PasswordForm) => CHECKS.find(([isWrong]) => isWrong(form))?.[1]
