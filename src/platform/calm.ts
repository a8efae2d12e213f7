/** A promise that never rejects: who does not need its answer need not wait for it. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Calm<T = void> extends Promise<T> {}
