/*
 * Holds the tables that drive a care board: which tiles each line has, which figures stand on
 * them, and which page a tap opens. A tile's `opens` value is the key into both page tables, one
 * for regions and one for single stores. Training has only two of the tiles, but the page tables
 * cover all six because they are not split by line.
 */
import { NURSING, TRAINING } from '@/records/care/board'
import type { Route } from '@/routes'

/** The figures of a care board, and what a tap on each opens. */
export type Tile = 'served' | 'withoutDevices' | 'added' | 'stopped' | 'abnormal' | 'openPlans'

/**
 * `field` is the key of a count in the board's figures. It is typed as a plain string, so the
 * compiler does not catch a misspelt one. `unit` is left out where the value has none to show, as
 * with the completion rate.
 */
interface Figure {
  label: string
  field: string
  unit?: string
}

/** Tiles with several figures take the whole width. */
export const TILES: Record<number, { opens: Tile; heading?: string; figures: Figure[] }[]> = {
  [NURSING]: [
    {
      opens: 'served',
      figures: [
        { label: '有效客户数', field: 'allCustomerCount', unit: '人' },
        { label: '总待遇次数', field: 'treatmentTotalNum', unit: '次' },
        { label: '计划次数', field: 'planTotalNum', unit: '次' },
      ],
    },
    {
      opens: 'withoutDevices',
      figures: [{ label: '未享受辅具客户', field: 'notEnjoyAssistiveCustomerNumber', unit: '人' }],
    },
    { opens: 'added', figures: [{ label: '月新增', field: 'addCustomerCount', unit: '人' }] },
    { opens: 'stopped', figures: [{ label: '月停用', field: 'deactivateCustomerCount', unit: '人' }] },
    { opens: 'abnormal', figures: [{ label: '异常客户', field: 'abnormalNum', unit: '人' }] },
    {
      opens: 'openPlans',
      heading: '本月服务待完成',
      figures: [
        { label: '本月未完成：', field: 'unfinishedPlanCustomerFrequency', unit: '次' },
        { label: '', field: 'unfinishedPlanCustomerDuration', unit: '小时' },
      ],
    },
  ],
  [TRAINING]: [
    {
      opens: 'served',
      figures: [
        { label: '有效客户数', field: 'allCustomerCount', unit: '人' },
        { label: '计划次数', field: 'planTotalNum', unit: '次' },
        { label: '已完成次数', field: 'completedNum', unit: '次' },
        { label: '完成率', field: 'completionRate' },
      ],
    },
    { opens: 'added', figures: [{ label: '月新增', field: 'addCustomerCount', unit: '人' }] },
  ],
}

const REGION = '/pages/longCareDropIn/longCareManege/longCareDropIn-zjl'
/**
 * Keyed by `Tile`, so a tile added to the union does not compile until it has a page here and in
 * `STORE_PAGES`.
 */
export const REGION_PAGES: Record<Tile, Route> = {
  served: `${REGION}/serviceCustomer/index`,
  withoutDevices: `${REGION}/noServiceCustomer/index`,
  added: `${REGION}/addCustomer/index`,
  stopped: `${REGION}/stopCustomer/index`,
  abnormal: `${REGION}/abnormalCustomer/index`,
  openPlans: `${REGION}/noPlanForMonth/index`,
}

const STORE = '/pages/longCareDropIn/longCareManege/components'
/**
 * The `openPlans` route is also written out as `storePage` in the open-plans region table; change
 * both together.
 */
export const STORE_PAGES: Record<Tile, Route> = {
  served: `${STORE}/serviceCustomerDetail`,
  withoutDevices: `${STORE}/noServiceCustomer`,
  added: `${STORE}/addCustomerDetail`,
  stopped: `${STORE}/stopCustomerDetail`,
  abnormal: `${STORE}/abnormalCustomerDetail`,
  openPlans: `${STORE}/noPlanForMonthDetail`,
}
