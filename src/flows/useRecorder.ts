import { onScopeDispose, reactive } from 'vue'
import { notice } from '@/platform/feedback'
import { prepareRecorder, startRecorder, type RecorderOptions, type Recording } from '@/platform/recorder'
import { NO_NETWORK } from '@/utils/request'

const TROUBLES: Record<string, string> = {
  NotAllowedError: '没有麦克风权限，请在手机设置中允许使用麦克风',
  NetworkError: NO_NETWORK,
}

/**
 * Records the user's surroundings from `start` to `stop`, or to the longest duration. It goes on while the page is hidden,
 * and ends with the page; what it has heard by then still arrives.
 *
 *   const recorder = useRecorder({ maxMs: 60_000 })
 *   const record = async () => (recording.value = await recorder.start())
 *   <button @click="recorder.busy ? recorder.stop() : record()">{{ recorder.seconds }}</button>
 *   <VoiceBox :source="recording.file" :seconds="recording.seconds" />
 */
export function useRecorder({
  tooShort = '录音时间太短，请重新录音',
  ...options
}: RecorderOptions & { tooShort?: string } = {}) {
  const state = reactive({
    /** From the start until the recording has been handed over. */
    busy: false,
    /** The microphone hears. */
    hears: false,
    seconds: 0,
    start,
    stop,
  })
  let isWanted = false
  let end = () => {}

  prepareRecorder().catch(() => {}) // told when the user records

  /** Undefined when there is none, as the user has read. */
  async function start(): Promise<Recording | undefined> {
    isWanted = true
    if (state.busy) return // started again while the phone gets the microphone ready
    state.busy = true
    try {
      return await record()
    } finally {
      state.busy = false
    }
  }

  async function record() {
    const started = await startRecorder(options).catch((error: Error) => {
      console.warn('recorder:', error)
      notice(TROUBLES[error.name] ?? '当前环境不支持录音功能')
    })
    if (!started) return
    state.hears = true
    state.seconds = 0
    end = started.stop
    const ticks = setInterval(() => state.seconds++, 1000)
    if (!isWanted) end()
    try {
      const recording = await started.result
      if (recording.seconds >= 1) return recording
      notice(tooShort)
    } catch (error) {
      console.warn('recorder:', error)
      notice(state.seconds ? '录音出错，请重试' : tooShort) // a tap gives nothing to encode
    } finally {
      clearInterval(ticks)
      state.hears = false
    }
  }

  function stop() {
    isWanted = false
    end()
  }

  onScopeDispose(stop)
  return state
}
