import { reactive, watch } from 'vue'
import { api } from '@/api'
import { useDictionary } from '@/flows/useDictionary'
import { useZoneLevels } from '@/flows/useZoneLevels'
import { loadCommunities, loadRegions, loadStreets } from '@/flows/zoneLists'
import { masked } from '@/platform/feedback'
import { given, type Query } from '@/platform/query'
import type { PersonForm } from '@/records/evaluation/customer'
import { parseIDCard } from '@/utils/idCard'

const sexOf = (text: string | null) => text && (text === '男' ? '0' : '1')

function sexOfId(id: string): string | undefined {
  try {
    return sexOf(parseIDCard(id).gender) ?? undefined
  } catch {
    return undefined // not typed to its end
  }
}

/** A new person, begun by what an ID card says, with the dictionaries of the fields. */
export function usePersonForm(query: Query) {
  const form: Omit<PersonForm, 'street' | 'community' | 'zoneId'> = reactive({
    name: given(query.name) ?? '',
    phone: '',
    sex: sexOf(given(query.sex)) ?? '',
    address: given(query.address) ?? '',
    documentNum: given(query.documentNum) ?? '',
    nation: query.nationality === 'null' ? null : '',
    providerName: '',
    insuredType: '',
    remark: '',
    familyMember: '',
    familyMemberPhone: '',
    relation: '',
  })
  const nations = useDictionary(api.addStaff.getNationType)
  const dictionaries: Partial<Record<keyof PersonForm, typeof nations>> = {
    sex: useDictionary(api.addStaff.getUserSex),
    nation: nations,
    insuredType: useDictionary(api.addStaff.getInsuredType),
  }

  watch(
    () => form.documentNum,
    (id) => (form.sex = sexOfId(id) ?? form.sex),
  )

  const loads = [loadRegions, loadStreets, loadCommunities]
  const zones = useZoneLevels(['所属区域', '街道/镇', '社区/村'], (level, parent) => loads[level]!(parent))
  void masked('加载中', () => zones.offer(0))

  /** What has been filled in. */
  function filled(): PersonForm {
    const [zoneId, street, community] = zones.levels.map(({ value }) => String(value))
    return { ...form, street: street!, community: community!, zoneId: zoneId! }
  }

  let begun = JSON.stringify(filled())
  const isTouched = () => JSON.stringify(filled()) !== begun

  const nationality = given(query.nationality)
  watch(
    () => nations.options,
    (options) => {
      if (!nationality || form.nation) return
      const wasTouched = isTouched()
      form.nation = options.find(({ text }) => text.includes(nationality))?.value ?? ''
      if (!wasTouched) begun = JSON.stringify(filled())
    },
  )

  return { form, zones, dictionaries, filled, isTouched }
}
