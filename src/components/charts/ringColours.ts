/** The parts of a ring, in their order; a legend beside it takes the same. */
export const RING_COLOURS = ['#91CB74', '#EE6666', '#5B8FF9']
