import { fail, type Area } from '../core.ts'
import { answerTo } from './answers.ts'

const PAUSE = 60
const PIECE = 12

/** A question with this word shows what a lost line does. */
const BREAKS_OFF = '断线'

/** Writes an answer piece by piece, as the assistant's model does. */
function stream(text: string, breaksOff: boolean): Response {
  const pieces = text.match(new RegExp(`.{1,${PIECE}}`, 'gsu')) ?? []
  const encoder = new TextEncoder()
  let next = 0
  const body = new ReadableStream<Uint8Array>({
    async pull(controller) {
      await new Promise((resolve) => setTimeout(resolve, PAUSE))
      if (breaksOff && next > pieces.length / 2) return controller.error(new Error('the line is lost'))
      if (next === pieces.length) return controller.close()
      // a piece travels on one line: its line breaks are written out
      controller.enqueue(encoder.encode(`data: ${pieces[next++]!.replaceAll('\n', '\\n')}\n\n`))
    },
  })
  return new Response(body, { headers: { 'content-type': 'text/event-stream' } })
}

/** The assistant: it answers from the sample data. */
export const assistant: Area = (world) => ({
  'GET /system/ai/kbChat': ({ query, user }) => {
    const question = decodeURIComponent(query.msg ?? '')
    if (!question) return fail('请输入聊天内容')
    const answer = answerTo(question, world, user)
    const source = query.webSearch === 'true' ? '\n\n*已联网查询*' : ''
    return stream(answer + source, question.includes(BREAKS_OFF))
  },
})
