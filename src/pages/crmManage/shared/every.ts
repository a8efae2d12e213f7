/** The choice of all in a filter that shows its own name until something is chosen. Requests leave it empty. */
export const EVERY = { text: '全部', value: 'every' }

export const everyOr = (value: string) => (value === EVERY.value ? '' : value)
