import { get } from '@/api/endpoint'

/** The assistant. */
export const IntelligentQA = {
  getAiChart: get<unknown, object>('/system/ai/kbChat', { timeout: 1000000, responseType: 'text' }),
}
