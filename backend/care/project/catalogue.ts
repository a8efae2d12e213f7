/*
 * Holds the fixed projects and the price list of services, written as compact rows and expanded
 * once at load into items for nursing ('1') and training ('2'). Lookups run over both lists
 * together, and orders receive a reduced copy of an item.
 */
import type { ProjectServiceItem } from '../../../src/records/care/projectOrder.ts'
import type { Line } from '../person.ts'
import type { Project } from './records.ts'

export const PROJECTS: Project[] = [
  { projectId: '9001', projectCareName: '静安居家照护', servedType: '1' },
  { projectId: '9002', projectCareName: '康宁社区助老', servedType: '2' },
  { projectId: '9003', projectCareName: '家庭照护支持', servedType: '3' },
]

/**
 * An empty frequency means no limit is given, and a missing second duration leaves the maximum
 * undefined.
 */
type Row = [
  itemId: string,
  itemName: string,
  minutes: [least: number, most?: number],
  frequency: [times?: number, period?: string],
  itemPrice: number,
  unit: string,
]

const nursing: Row[] = [
  ['H101', '助浴', [60, 90], [2, '20'], 120, '次'],
  ['H102', '压疮护理', [30, 45], [1, '10'], 45.5, '次'],
  ['H103', '口腔清洁', [15], [3, '10'], 20.1, '次'],
  ['H104', '肢体按摩', [10], [], 8.2, '组'],
  ['H105', '陪同就诊', [60], [6, '30'], 38, '小时'],
]
const training: Row[] = [
  ['P201', '家属照护指导', [30, 60], [2, '20'], 80, '次'],
  ['P202', '翻身技巧培训', [20], [1, '10'], 35.5, '次'],
  ['P203', '辅具使用培训', [15], [], 20, '件'],
]

/**
 * The service id swaps the letter for a 7: 'H101' becomes '7101' and 'P201' becomes '7201'. Digits
 * must therefore differ across both lists, or two services would share an id.
 */
const entry = ([itemId, itemName, minutes, frequency, itemPrice, unit]: Row): ProjectServiceItem => ({
  serviceItemId: `7${itemId.slice(1)}`,
  itemId,
  itemName,
  itemMinDuration: minutes[0],
  itemMaxDuration: minutes[1],
  serviceFrequency: frequency[0],
  serviceFrequencyType: frequency[1] ?? '',
  itemPrice,
  unit,
})

/** The services that nurses and trainers give. */
export const CATALOGUE: Record<Line, ProjectServiceItem[]> = {
  1: nursing.map(entry),
  2: training.map(entry),
}
const all = Object.values(CATALOGUE).flat()

/**
 * Ids are compared as text, so 7101 and '7101' find the same service.
 */
export const service = (id: unknown) => all.find(({ serviceItemId }) => serviceItemId === String(id))

/** A service as an order holds it. */
export const chosen = (id: string, serviceCount = 1) => {
  // The id must be in the catalogue, since destructuring undefined throws. Name and price are
  // copied, so the order keeps its own values.
  const { serviceItemId, itemId, itemName, itemMinDuration, itemPrice } = service(id)!
  return { serviceItemId, itemId, itemName, itemMinDuration, serviceAmount: itemPrice, serviceCount }
}
