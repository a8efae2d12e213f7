/** Hides the middle of a text: its first characters, the mask, and what stands from `tailStart` on. */
export function maskSensitiveInfo(
  text: string | undefined | null,
  keepHead: number,
  tailStart: number,
  mask = '*',
): string {
  if (!text) return ''
  return text.slice(0, keepHead) + mask.repeat(Math.max(0, tailStart - keepHead)) + text.slice(tailStart)
}

/**
 * A phone number with the four digits before its last four hidden: "139****0001", "021-****0011". Screens differ in
 * what they show for a number that is no mobile number (`short`: masked all the same, as it stands, or nothing) and for
 * a missing one.
 */
export function maskPhone(
  phone: string | number | undefined | null,
  { short = 'mask', missing = '' }: { short?: 'mask' | 'show' | 'hide'; missing?: string } = {},
): string {
  const text = String(phone ?? '')
  if (!text) return missing
  if (short === 'hide' && text.length !== 11) return ''
  if (short === 'show' && text.length < 11) return text
  return `${text.slice(0, -8)}****${text.slice(Math.max(4, text.length - 4))}`
}

/** Hides the middle of any number, also of a landline; one with fewer than eight digits shows as it is. */
export function maskDigits(phone: string | undefined | null): string {
  const digits = (phone ?? '').replace(/\D/g, '')
  const { length } = digits
  if (length < 8) return phone ?? ''
  if (length === 8) return `${digits.slice(0, 4)}****`
  if (length === 11) return maskSensitiveInfo(digits, 3, 7)
  return maskSensitiveInfo(digits, Math.floor(length / 4), Math.floor((3 * length) / 4))
}

/**
 * An ID number: its first six and last four characters, and a star for each between them. One that is so short that it
 * would be told whole shows stars alone.
 */
export function maskId(id: string | undefined | null, stars = (id?.length ?? 0) - 10): string {
  if (!id || id.length <= 10) return '*'.repeat(id?.length ?? 0)
  return `${id.slice(0, 6)}${'*'.repeat(stars)}${id.slice(-4)}`
}

/** An ID number on a leasing order: eight stars between its first six and last four characters; a short one as it is. */
export const maskLongId = (id: string | undefined | null) =>
  (id ?? '').replace(/\w{10,}/, (run) => `${run.slice(0, 6)}********${run.slice(-4)}`)

/** A person's name in a list that others may see: "王*", "欧**红". */
export function maskName(name: string | undefined | null): string {
  const letters = [...(name ?? '')]
  if (letters.length < 3) return letters.map((letter, index) => (index ? '*' : letter)).join('')
  return `${letters[0]}${'*'.repeat(letters.length - 2)}${letters.at(-1)}`
}
