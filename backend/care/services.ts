/** What a plan holds: a title, the codes of its items, and its minutes. */
export interface ServicePackage {
  title: string
  items: string[]
  minutes: number
}

const ITEMS: Record<string, string> = {
  101: '头面部清洁',
  102: '口腔清洁',
  103: '协助进食',
  104: '翻身拍背',
  105: '压疮预防护理',
  106: '血压监测',
  107: '足部清洁',
  108: '洗发',
  109: '床上擦浴',
  110: '肢体功能训练',
  201: '家属照护指导',
  202: '翻身技巧培训',
  203: '辅具使用培训',
  204: '用药安全指导',
}

export const NURSING_PACKAGES: ServicePackage[] = [
  { title: '基础照护', items: ['101', '102', '103', '106'], minutes: 60 },
  { title: '清洁护理', items: ['101', '107', '108', '109'], minutes: 90 },
  { title: '卧床护理', items: ['104', '105', '106', '109'], minutes: 120 },
]

/** Long services alone are held to their planned time, so that the others can be walked through in one sitting. */
export const LONG_PACKAGE: ServicePackage = {
  title: '长时陪护',
  items: ['103', '104', '105', '106', '110'],
  minutes: 180,
}
export const isLong = (service: ServicePackage) => service.minutes >= LONG_PACKAGE.minutes

export const TRAINING_PACKAGE: ServicePackage = {
  title: '照护技能培训',
  items: ['201', '202', '203', '204'],
  minutes: 45,
}

export const itemName = (code: string) => ITEMS[code] ?? code
export const itemNames = ({ items }: ServicePackage) => items.map(itemName)
export const hours = (minutes: number) => Math.round((minutes / 60) * 100) / 100
