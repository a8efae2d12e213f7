import { onScopeDispose, ref } from 'vue'
import { notice } from '@/platform/feedback'
import { onBackground } from '@/platform/foreground'
import { usePage } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import type { ChatMessage } from '@/records/chatMessage'
import { readEventStream } from '@/utils/eventStream'
import { isEnded, RequestFailure } from '@/utils/request'

const GREETING: ChatMessage = { content: '您好，我是OrvantaAI助手，有什么可以帮您？', type: 'ai' }

function readConversation(): ChatMessage[] {
  try {
    const kept: unknown = JSON.parse($storage.get('AiChatData') ?? '')
    return Array.isArray(kept) ? kept : []
  } catch {
    return []
  }
}

/** The conversation with the assistant, which the phone keeps between visits of the page. */
export function useChat() {
  const page = usePage()
  const messages = ref(readConversation())
  /** A question that got no answer is there to be asked again. */
  const unanswered = messages.value.at(-1)?.type === 'me' ? messages.value.pop() : undefined
  const input = ref(unanswered?.content ?? '')
  const webSearch = ref(false)
  const streaming = ref(false)
  const leaving = new AbortController()

  const keep = () =>
    $storage.set('AiChatData', JSON.stringify(messages.value.filter(({ content }) => content)))
  onScopeDispose(onBackground(keep)) // phones end applications in the background without a word
  page.onUnload(() => {
    keep()
    leaving.abort()
  })
  page.later(() => messages.value.length || messages.value.push(GREETING), 1000)

  /** Nothing came: the question is there to be asked again. */
  function takeBack(question: string) {
    messages.value.pop()
    if (input.value) return
    messages.value.pop()
    input.value = question
  }

  async function send() {
    if (streaming.value) return
    const question = input.value
    if (!question) return void notice('请输入聊天内容')
    messages.value.push({ content: question, type: 'me' }, { content: '', type: 'ai' })
    const answer = messages.value.at(-1)!
    streaming.value = true
    input.value = ''
    const ask = readEventStream('/system/ai/kbChat', {
      // the service decodes it once more than other queries
      query: { msg: encodeURIComponent(question), webSearch: String(webSearch.value) },
      onPiece: (text) => (answer.content += text.replaceAll('\\n', '\n')),
      signal: leaving.signal,
    })
    const refusal = await ask.catch((error) => {
      if (!(error instanceof RequestFailure)) throw error
      return { code: 0, msg: error.message }
    })
    streaming.value = false
    if (leaving.signal.aborted || answer.content) return
    takeBack(question)
    if (!refusal || !isEnded(refusal)) notice(refusal?.msg || '后端接口异常')
  }

  return { messages, input, webSearch, streaming, send }
}
