const pad = (value: number) => String(value).padStart(2, '0')

/** "01:00"; minutes go on past 99. */
export const durationText = (seconds: number) => `${pad(Math.floor(seconds / 60))}:${pad(seconds % 60)}`
