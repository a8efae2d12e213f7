/** The boards of leasing: 10 is a general manager, 8 that of a province, 6 a store manager. */
import { openScreens } from './phone'

/** One that does not run out. */
const pass = { curDate: 0, expireDate: 9e12 }
/**
 * One query serves all eight regional lists, so it carries the product and the period along with
 * the city.
 */
const area = { as: 10, query: { city: '上海市', zoneId: '310000', astName: '坐便椅', timeVal: '本年' } }
/**
 * The same for the eight lists of a store, with a month as the period where the region has the
 * whole year. The store's number begins with its `zoneId`, 310106, so the two have to be changed
 * together.
 */
const store = {
  as: 6,
  query: {
    store: '静安康宁站',
    storeId: '3101060501',
    zoneId: '310106',
    astName: '成人纸尿裤',
    timeVal: '2027-02',
  },
}
/**
 * Only the type tells the four detail screens apart: 1 for added, 2 for cancelled, 3 for overdue
 * and 4 for abnormal. Type and zone are strings.
 */
const monthly = (type: string) => ({ as: 10, query: { zoneId: '310106', type } })

// The name of a stored pass ends in the account's number: account 10 goes with `assistive1010`,
// account 6 with `assistive1006`. Whoever changes `as` in a board's row has to change the key too.
// The text in `shows` joins two labels with their amounts, 3000 and 1140, so the row also checks
// that they follow each other directly on the page.
openScreens({
  '/pages/assistiveLease/index': { as: 10, query: { menuId: 2001 } },

  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-zjl/index': {
    as: 10,
    stored: { assistive1010: pass },
  },
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-csfzr/index': {
    as: 9,
    stored: { assistive1009: pass },
  },
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sqjl/index': {
    as: 8,
    stored: { assistive1008: pass },
  },
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-qyjl/index': {
    as: 7,
    stored: { assistive1007: pass },
  },
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-dz/index': {
    as: 6,
    stored: { assistive1006: pass },
  },

  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-zjl/serve-customers/index': area,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-zjl/add-customers/index': area,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-zjl/stop-customers/index': area,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-zjl/over-customers/index': area,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-zjl/abnormal-customers/index': area,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-zjl/disposable-product/index': area,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-zjl/disposable-configuration/index': area,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-zjl/sustain-product/index': area,

  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-dz/points-details/index': store,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-dz/serve-customers/index': {
    ...store,
    shows: ['待遇金额：3000剩余金额：1140'],
  },
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-dz/add-customers/index': store,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-dz/stop-customers/index': store,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-dz/over-customers/index': store,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-dz/abnormal-customers/index': store,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-dz/disposable-product/index': store,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-dz/sustain-product/index': store,

  '/pages/assistiveLease/assistiveLeaseManage/components/searchQuery': { as: 10, query: { type: '1' } },
  '/pages/assistiveLease/assistiveLeaseManage/components/addDetail': monthly('1'),
  '/pages/assistiveLease/assistiveLeaseManage/components/cancelDetail': monthly('2'),
  '/pages/assistiveLease/assistiveLeaseManage/components/overdueDetail': monthly('3'),
  '/pages/assistiveLease/assistiveLeaseManage/components/abnormalDetail': monthly('4'),
  '/pages/assistiveLease/assistiveLeaseManage/components/throughEntry': { as: 8 },
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-csfzr/goToList': {
    as: 9,
    query: { tmpZoneId: '320500' },
  },
})
