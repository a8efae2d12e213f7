/**
 * What a field for numbers keeps of a typed text: digits and the first point, which some keyboards write as "," or "。".
 */
export function numberText(text: string): string {
  const [whole, ...rest] = text
    .normalize('NFKC') // wide digits and points
    .replace(/[,。]/g, '.')
    .replace(/[^\d.]/g, '')
    .split('.')
  return rest.length ? `${whole}.${rest.join('')}` : whole!
}

/** The same for whole numbers. */
export const digitText = (text: string) => numberText(text).replace('.', '')

/** What is typed into a field for numbers: what is no number doesn't stay in the field either. */
export function typedNumber({ target }: Event, keep = numberText): string {
  const field = target as HTMLInputElement
  return (field.value = keep(field.value))
}
