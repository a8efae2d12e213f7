const COLOURS: Record<string, string> = { 10: '#ff0000', 20: '#ff6600', 30: '#ffcc00', 40: '#009900' }

/** The colour of a priority, as the back office knows it. */
export const getPriorityColorpriority = (priority: unknown) => COLOURS[String(priority)] ?? '#333333'
