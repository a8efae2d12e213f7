/** A message of the conversation with the assistant. */
export interface ChatMessage {
  /** Markdown. */
  content: string
  type: 'me' | 'ai'
}
