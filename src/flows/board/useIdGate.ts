import { reactive } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { masked, notice } from '@/platform/feedback'
import { $storage } from '@/platform/storage'

export const ID_LENGTH = 6
const DAY = 24 * 60 * 60 * 1000

const newNumber = () => Math.floor(Math.random() * 100_000_000)

/**
 * Managers see figures after they have typed the end of their own ID number. A pass holds for a day, for one user on
 * one phone, on all boards of an area.
 *
 *   const gate = useIdGate('longCare')
 *   page.onShow(gate.check)          // opens the gate where there is no pass
 *   <IdGate :gate="gate" />
 */
export function useIdGate(area: 'longCare' | 'assistive', onPass = () => {}) {
  const key = `${area}${$storage.get('uid')}` as const

  function hasPass(): boolean {
    const pass = $storage.get(key)
    if (pass && pass.expireDate > Date.now()) return true
    $storage.remove(key)
    return false
  }

  function pass() {
    gate.passed = true
    onPass()
  }

  /** Who logs in again meanwhile finds the page asking anew. */
  let asking = false
  /** Since the page shows the back end has said that it can check the number. */
  let canCheck = false

  const gate = reactive({
    passed: false,
    open: false,
    entry: '',

    /** Lets pass who has a pass; the others find the gate. */
    check() {
      gate.passed = canCheck = false
      if (hasPass()) pass()
      else void gate.ask()
    },
    async ask() {
      if (asking) return
      if (canCheck) return void (gate.open = true)
      asking = true
      const answer = await masked('加载中', () =>
        accepted(() => api.astCommon.getHaveDocument({ operIdentification: newNumber() })),
      )
      asking = false
      canCheck = Boolean(answer)
      if (answer && !gate.passed) gate.open = true
    },
    type(character: string) {
      if (gate.entry.length < ID_LENGTH) gate.entry += character
    },
    erase() {
      gate.entry = gate.entry.slice(0, -1)
    },
    cancel() {
      gate.open = false
      gate.entry = ''
    },
    async submit() {
      if (gate.entry.length < ID_LENGTH) return void notice('请输入您身份证后6位')
      const answer = await masked('加载中', () =>
        accepted(() =>
          api.astCommon.getIsDocument({ documentNum: gate.entry, operIdentification: newNumber() }),
        ),
      )
      if (!answer) return
      if (!answer.data?.documentNum) return void notice('输入身份证后6位不正确，请重新输入')
      void notice('校验成功')
      gate.cancel()
      const curDate = Date.now()
      $storage.set(key, { curDate, expireDate: curDate + DAY })
      pass()
    },
  })
  return gate
}

export type IdGate = ReturnType<typeof useIdGate>
