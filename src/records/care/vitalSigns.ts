/** The five basic vital signs: typed text, or numbers from a device or an order. Missing values are not measured. */
export interface VitalSigns {
  temperature: number | string
  pulse: number | string
  breathing: number | string
  highPressure: number | string
  lowPressure: number | string
}

interface VitalField {
  key: keyof VitalSigns
  name: string
  unit: string
  placeholder: string
  /** What the notice for an empty field calls the value. */
  missing: string
  /** The lowest and the highest normal value. */
  normal: [number, number]
}

/** The form's rows, in their order. */
export const VITAL_FIELDS: VitalField[] = [
  {
    key: 'temperature',
    name: '体温',
    unit: '°C',
    placeholder: '请输入正确体温',
    missing: '体温不能为空',
    normal: [36, 37.3],
  },
  {
    key: 'pulse',
    name: '脉搏',
    unit: '次/分',
    placeholder: '请输入正确脉搏次数',
    missing: '脉搏次数不能为空',
    normal: [60, 100],
  },
  {
    key: 'breathing',
    name: '呼吸',
    unit: '次/分',
    placeholder: '请输入正确呼吸次数',
    missing: '呼吸次数不能为空',
    normal: [16, 20],
  },
  {
    key: 'highPressure',
    name: '高压',
    unit: 'mmHg',
    placeholder: '请输入高压',
    missing: '高压不能为空',
    normal: [90, 139],
  },
  {
    key: 'lowPressure',
    name: '低压',
    unit: 'mmHg',
    placeholder: '请输入低压',
    missing: '低压不能为空',
    normal: [60, 89],
  },
]

export const noVitalSigns = (): VitalSigns => ({
  temperature: '',
  pulse: '',
  breathing: '',
  highPressure: '',
  lowPressure: '',
})

/** Also a lone point, which a field for numbers lets through. */
const isMissing = (value: unknown) => value == null || value === '' || Number.isNaN(Number(value))

/** The vital signs of a record that holds all five; an incomplete set counts as none. */
export function vitalSignsOf(record: Partial<VitalSigns>): VitalSigns | undefined {
  const values = VITAL_FIELDS.map(({ key }) => [key, record[key]])
  return values.some(([, value]) => isMissing(value)) ? undefined : (Object.fromEntries(values) as VitalSigns)
}

/** Cuts a typed number after so many digits behind its point. A point at the very start is left alone. */
export function cutDecimals(text: string, digits: number): string {
  const point = text.indexOf('.')
  return point > 0 ? text.slice(0, digits ? point + 1 + digits : point) : text
}

const LOWEST_TEMPERATURE = 35
const HIGHEST_TEMPERATURE = 42

/** The temperature that a left field keeps: within what a living body can have. An empty field stays empty. */
export function clampTemperature(value: number | string): number | string {
  if (isMissing(value)) return value
  const clamped = Math.min(HIGHEST_TEMPERATURE, Math.max(LOWEST_TEMPERATURE, Number(value)))
  return clamped === Number(value) ? value : String(clamped)
}

type VitalRule = (vitals: VitalSigns) => string | undefined

const allGiven: VitalRule = (vitals) => VITAL_FIELDS.find(({ key }) => isMissing(vitals[key]))?.missing

const pressuresInOrder: VitalRule = ({ highPressure, lowPressure }) =>
  Number(highPressure) > Number(lowPressure) ? undefined : '高压需高于低压'

const DECIMAL = /^-?\d*\.\d+$/

const onlyTemperatureHasDecimals: VitalRule = (vitals) =>
  VITAL_FIELDS.some(({ key }) => key !== 'temperature' && DECIMAL.test(String(vitals[key])))
    ? '只有体温可以输入小数'
    : undefined

/** What a measurement is checked for before it is saved. */
const MEASUREMENT_RULES = [allGiven, pressuresInOrder, onlyTemperatureHasDecimals]
/** What a service record is checked for before it is submitted. */
export const SERVICE_RECORD_RULES = [allGiven, pressuresInOrder]

/** The notice of the first rule that the vital signs break; undefined when they may be sent. */
export function checkVitals(vitals: VitalSigns, rules = MEASUREMENT_RULES): string | undefined {
  for (const rule of rules) {
    const fault = rule(vitals)
    if (fault) return fault
  }
}

/** The names of the values outside their normal range, as in "体温、脉搏". */
export const abnormalNames = (vitals: VitalSigns) =>
  VITAL_FIELDS.filter(({ key, normal: [low, high] }) => {
    const value = Number(vitals[key])
    return value < low || value > high
  })
    .map(({ name }) => name)
    .join('、')
