import { computed, reactive } from 'vue'
import { usePageFrame } from '@/flows/usePageFrame'
import { useSubmitLock } from '@/flows/useSubmitLock'
import { notice } from '@/platform/feedback'
import type { Check } from './checks'

/**
 * What staff record of a visit: a table of checks, and one request of the page's own. The page tells at every moment
 * what is missing, and a submission stops at the first fault, in sight of its section.
 *
 *   const form = useCheckedForm({
 *     names: { signature: '签名', after: '服务后照片' },
 *     checks: () => [
 *       filled('signature', () => entries.signature, '签名不能为空！'),
 *       photos.atLeast(1, 'after', '必须上传至少1张以上的服务后图片!'),
 *       ...photos.stored(['after']),
 *     ],
 *   })
 *   const submit = () => form.submit(() => step.run({ … }))
 *
 *   <FormSection title="签名:" v-bind="form.stateOf('signature')"> … </FormSection>
 *   <FormFoot :form="form"><van-button :loading="form.busy" @click="submit">提交</van-button></FormFoot>
 */
export function useCheckedForm<Section extends string>({
  names,
  checks,
}: {
  /** The sections that can be missing, named in short. */
  names: Record<Section, string>
  /** In the order in which the user is told; none while nothing can be sent. */
  checks: () => Check<Section>[]
}) {
  const frame = usePageFrame()
  const { busy, run } = useSubmitLock()
  const open = computed(checks)
  const asked = computed(() => open.value.filter(({ optional }) => !optional).map(({ section }) => section))
  const faults = computed(() =>
    open.value.flatMap(({ section, fault }) => {
      const found = fault()
      return found ? { section, ...found } : []
    }),
  )

  return reactive({
    busy,
    /** The names of the sections that are not complete. */
    missing: computed(() => [...new Set(faults.value.map(({ section }) => names[section]))]),

    /** How far a section is, for its `FormSection`. */
    stateOf: (section: Section) => ({
      'data-section': section,
      required: asked.value.includes(section),
      missing: faults.value.find((fault) => fault.section === section)?.state,
    }),

    /** Runs the action once nothing is missing; locked as by `useSubmitLock`. */
    submit: (action: () => Promise<boolean | void>) =>
      run(async () => {
        const [fault] = faults.value
        if (!fault) return action()
        const section = frame.value?.querySelector(`[data-section=${fault.section}]`)
        section?.scrollIntoView({ behavior: 'smooth', block: 'center' })
        notice(fault.text)
      }),
  })
}
