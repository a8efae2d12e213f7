/**
 * Roads on which the service tells less than the local back end does: a field is missing or empty, or a list stands
 * elsewhere in its answer. Each road ends as well as with full answers.
 */
import type { Page } from '@playwright/test'
import { type Act, addPhoto, carryOut, on, press, scan, tab, tick } from './acts'
import { button, call, expect, loseAnswer, shown, test } from './app'
import { enterVitals, openOrder, section, takePhoto } from './visits'

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- whatever an endpoint tells
type Told = any

interface Row {
  /** The last digits of the account. */
  account: string
  /** Changes the answers of these addresses on their way to the phone. */
  tells: Record<string, (answer: Told) => unknown>
  /** The first answer from here is lost: the back end has carried it out, or has never heard of it. */
  loses?: { answer: string } | { request: string }
  /** Step by step, as in the test of what is sent. */
  does: (Act | Act[])[]
  /** What the user reads at the end. */
  shows: string | RegExp
}

const SALES = '/assistiveLease/assistiveLeaseManage/assistiveLease-sps'
const item = (value: object) => `item=${encodeURIComponent(JSON.stringify(value))}`
const WORK_LIST = '/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList/index?tagType='

const rows: Record<string, Row> = {
  'an evaluator without projects': {
    account: '13',
    tells: { 'valuationProject/list': (answer) => delete answer.data },
    does: ['/evaluate/evaluateTaskProjectBased/index'],
    shows: '没有数据',
  },
  'customers who wait, told as pages are': {
    account: '05',
    tells: {
      'adapt/getUnAppointCusInfo': (answer) => {
        Object.assign(answer, { rows: answer.data, total: answer.data.length, data: null })
      },
    },
    does: ['/aptamerManage/taskReservation'],
    shows: '董玉兰',
  },
  'a customer whose giving up never arrives, with an empty list beside the full one': {
    account: '05',
    tells: { 'adapt/getUnAppointCusInfo': (answer) => (answer.rows = []) },
    loses: { request: 'adapt/giveUp' },
    does: [
      '/aptamerManage/taskReservation',
      [on('董玉兰', '用户放弃'), { 请输入放弃理由: '暂不需要' }, '确认'],
    ],
    shows: '没有成功',
  },
  'a visit without a place for its photos': {
    account: '01',
    tells: {
      'order/findCareOrderById': ({ data }) =>
        Object.assign(data, { preServicePicture: '', abnormalExplainPicture: null }),
      'order/saveLifeInfo': (answer) => (answer.code = 200), // the local back end wants the photos
    },
    does: [
      (page) => openOrder(page, 'vitalSignsDetection', '刘德顺'),
      (page) => expect(page.getByText('签到成功')).toBeVisible(),
      (page) => enterVitals(page, '25'),
      (page) => takePhoto(page, section(page, '上传图片')),
      (page) => expect(shown(page).getByText('已保存在手机')).toBeVisible(),
      '下一步',
      (page) => takePhoto(page, page.locator('.van-popup', { hasText: '客户呼吸值超出正常范围' })),
      '继续服务',
      (page) => expect(shown(page).getByText('选择该计划').first()).toBeVisible(),
      // the order names the place of its photos from now on
      (page) => page.unroute('**/order/findCareOrderById*'),
      (page) => page.goBack(),
      (page) => expect(button(page, '查看第1张照片')).toBeVisible(),
      (page) => expect(shown(page).getByText('上传失败')).toHaveCount(0),
    ],
    shows: '请上传服务前照片',
  },
  'an appeal against a home visit that has not been signed out': {
    account: '03',
    tells: {
      'order/detailById': ({ data }) => Object.assign(data.order, { careOrderStatus: '40', auditStatus: '' }),
    },
    does: [
      '/homeVisit/homeVisitManege/homeVisit-hly/workOrder/workOrder',
      [tab('审核拒绝'), on('龚美娣', '操作'), '申诉', '确定'],
      [{ 请输入申述理由: '照片已补' }, '提交申述'],
    ],
    shows: '申述提交成功',
  },
  'an appeal against a nursing visit whose audit its detail alone tells': {
    account: '01',
    tells: { 'order/findCareOrderById': ({ data }) => (data.auditStatus = '1') },
    loses: { answer: 'order/applyForAppeal' },
    does: [
      '/longCareDropIn/longCareManege/longCareDropIn-hly/workOrder/workOrder',
      [tab('审核拒绝'), on('许文忠', '操作'), '申诉', '确定'],
      [{ 请输入申述理由: '照片已补' }, '提交申述'],
    ],
    shows: '已提交，请核对内容',
  },
  'a report on a customer in hospital of whom only the list says so': {
    account: '01',
    tells: { 'nursing/custById': ({ data }) => (data.reportType = 0) },
    does: ['/longCareDropIn/careDropIn/careDropIn', on('蒋文英', '报备')],
    shows: '出院上报',
  },
  'a home visit whose customer has empty fields beside the full ones': {
    account: '03',
    tells: {
      'order/appListByQuery': ({ data }) =>
        data.doing.forEach((row: Told) => Object.assign(row, { custId: '', custName: '' })),
    },
    does: [press('居家上门')],
    shows: '江德海',
  },
  'customers to book where the day also has orders': {
    account: '03',
    tells: { 'order/appRecommendations': ({ data }) => (data.doing = data.recommendCustomers.splice(0)) },
    does: [press('居家上门'), tab('推荐')],
    shows: '暂无数据',
  },
  'a home visit in a list that numbers its customers otherwise': {
    account: '03',
    tells: {
      'order/findCanAppointCareOrderList': ({ rows }) => rows.forEach((row: Told) => (row.custId = '88')),
    },
    loses: { answer: 'order/addByApp' },
    does: [press('居家上门'), tab('推荐'), on('严素琴', '去预约'), '确认'],
    shows: '预约成功',
  },
  'a training visit in a list without seconds': {
    account: '02',
    tells: {
      'training/unExecutedTrain': ({ data }) =>
        data.forEach((row: Told) => (row.appointTime = row.appointTime.slice(0, 16))),
    },
    loses: { answer: 'training/appointmentTrain' },
    does: ['/longCareDropIn/trainDropIn/trainDropIn', [press('预约登记'), '预约登记时间', '确定', '确认']],
    shows: '预约成功！',
  },
  'a training visit that the record of nursing visits does not know': {
    account: '02',
    tells: { 'order/findCareOrderById': (answer) => delete answer.data },
    loses: { answer: 'training/checkPosition' },
    does: ['/longCareDropIn/trainDropIn/trainDropIn', tab('执行'), on('刘德顺', '执行')],
    shows: '签到成功',
  },
  'a sign-in before its time, where nobody tells how long to wait': {
    account: '01',
    tells: { 'nursing/checkPosition': (answer) => delete answer.data },
    does: ['长护上门', on('孙玉珍', '执行')],
    shows: /请稍后签到！/,
  },
  'a return visit whose sign-in tells nothing but a number, and whose record not where it was': {
    account: '01',
    tells: {
      'customerFollowup/addOrUpdateFollowup': (answer) => (answer.data = answer.data?.followupId),
      getAppFollowupDetails: ({ data }) => Object.assign(data, { signInLnglat: null, signInAddr: '' }),
    },
    does: [
      `/followUpVisit/homeVisit/index?${item({ customerId: '1001001', followupType: '1', visitType: 'careorder' })}`,
      [addPhoto, press('提交')],
    ],
    shows: '签退成功',
  },
  'a customer of the general CRM whom no list tells': {
    account: '14',
    tells: { 'keltCustomer/referrerCustomers': (answer) => Object.assign(answer, { rows: [], total: 0 }) },
    loses: { answer: 'keltCustomer/add' },
    does: [
      '/crmManageGeneral/crmAddCustomerGeneral/index',
      ['请选择', '社区居委会', { 请输入客户姓名: '安泰居委会', 请输入联系电话: '021-55661234' }],
      ['请选择所属区域', '上海市', '市辖区', '静安区', '请选择人员', '卓文斌', '推荐'],
    ],
    shows: /还不知道是否成功/,
  },
  'a task handed in again that keeps the time of its first submission': {
    account: '01',
    tells: { 'workbenchTask/detailById': ({ data }) => (data.submitTime = '2026-12-30 16:40:00') },
    loses: { answer: 'reSubmitTask' },
    does: [
      '工作台',
      tab('已驳回'),
      on('更新客户护理计划', '重新提交'),
      { '请输入...': '已补签字' },
      press('重新提交'),
    ],
    shows: '提交成功',
  },
  'a customer whose record is refused': {
    account: '14',
    tells: { 'crmCustomer/detailById': (answer) => Object.assign(answer, { code: 500, data: null }) },
    does: ['/crmManage/crmMyClient/index?type=10', press('苗春花'), tab('跟进记录')],
    shows: '跟进人:',
  },
  'a customer who waits for nobody knows what': {
    account: '05',
    tells: { getUnAppointCusInfo: ({ rows }) => rows.forEach((row: Told) => delete row.workOrderType) },
    does: [`${SALES}/reservation/index`],
    shows: '适配完成待配置',
  },
  'a competitor of a store whose list was lost': {
    account: '06',
    tells: {},
    loses: { request: 'sysStore/getStores' },
    does: [
      '/workBench/storeRanking/addRanking?deptId=3101060501',
      ['添加数据', '请选择公司名称', '安康居家护理', '提交'],
    ],
    shows: '提交成功',
  },
  'an online order that never arrives, of a customer who has another visit': {
    account: '05',
    tells: {},
    loses: { request: 'orderCreate/addOrder' },
    does: [
      (page) =>
        call(page, '/assistive/allo/appointment', { custId: '50026', appointTime: '2099-01-01 10:00:00' }),
      `${WORK_LIST}4`,
      [on('娄巧云', '确认接单'), '提交'],
    ],
    shows: '没有成功',
  },
  'a configuration that is booked for a customer whose row names another kind of visit': {
    account: '05',
    tells: {
      'allo/stockCustomer': ({ data }) => data.forEach((row: Told) => (row.workOrderType = '1')),
      'allo/getAppointCusInfo': ({ data }) =>
        data.forEach((row: Told) => (row.appointTime = row.appointTime.slice(0, 16))),
    },
    loses: { answer: 'allo/appointment' },
    does: [
      '/configurationManage/taskReservation',
      [on('苗秀芝', '预约登记'), '预约登记时间', '确定', '确认'],
    ],
    shows: '预约登记成功',
  },
  'an unfinished adaptation that stands in the other list of its answer': {
    account: '05',
    tells: {
      selectBizCustomerAdaptList: (answer) =>
        Object.assign(answer, {
          rows: null,
          data: [{ workOrderId: '10123', implStatus: '0', custId: '50005' }],
        }),
    },
    does: [`${WORK_LIST}2`, on('熊正华', '执行')],
    shows: '您有一个适配单未完成',
  },
  'a part of a completed order comes back, and nothing tells whose it is': {
    account: '05',
    tells: {
      getSaleInfoByOrderNum: ({ data }) => Object.assign(data, { requestStatus: '', custId: null }),
      getFallbackOrderList: ({ rows }) =>
        rows.forEach((order: Told) => {
          order.custId = null
          order.sysSaleInfoTotal.forEach((line: Told) => delete line.astProductId)
        }),
    },
    loses: { answer: 'fallbackOrder' },
    does: [
      '/assistiveManage/saleRequest/chargeBack?requestStatus=10&saleOrderNum=XS10191',
      [tick('成人纸尿裤'), '确认退货', '确认'],
    ],
    shows: '退货成功',
  },
  'a unit that stood at its disinfection centre before an intake that never arrives': {
    account: '11',
    tells: {},
    loses: { request: 'allo/warehousing' },
    does: [
      '/assistiveManage/warehousing',
      ['请选择消洗中心', '静安消洗中心', scan('1700000000000000017'), '提交'],
    ],
    shows: '还不知道是否成功',
  },
  'a disinfected unit whose id has the other name': {
    account: '11',
    tells: {
      'getAstDetail/': ({ data }) => Object.assign(data, { astSubId: '', assistiveLeaseId: data.astSubId }),
    },
    does: ['/assistiveManage/disinfect?warehouseId=701', [scan('1700000000000000017'), addPhoto, '提交']],
    shows: '提交成功',
  },
  'a delivery with empty lists beside those of its devices': {
    account: '12',
    tells: {
      getDeliveryDetail: ({ data }) =>
        Object.assign(data.deliveryWorkOrderDeliveryVo, {
          deliveryOrderDetailAssistiveBuyDtoList: [],
          deliveryOrderDetailAssistiveLeaseDtoList: [],
        }),
    },
    does: ['/driverManage/deliverGoods/deliverPickup?deliveryOrderNum=PS10246', '取货'],
    shows: '还有未扫描的辅具！',
  },
  'a delivered order that does not say so, and keeps its photos': {
    account: '12',
    tells: {},
    does: [
      // the record that its page loads; that of finished orders says so
      (page) =>
        page.route(
          '**/getDeliveryDetail',
          async (route) => {
            const { data } = await (await route.fetch()).json()
            delete data.deliveryWorkOrderDeliveryVo.actualDeliveryTime
            await route.fulfill({ json: { code: 200, data } })
          },
          { times: 1 },
        ),
      '/driverManage/deliverGoods/deliverConfirmDelivery?deliveryOrderNum=PS10230',
      (page) => expect(button(page, '查看第1张照片')).toBeVisible(),
    ],
    shows: '上传出库单照片：',
  },
}

/** Changes the answers on their way, as a service with a mind of its own would give them. */
async function thin(page: Page, tells: Row['tells']) {
  for (const [address, change] of Object.entries(tells))
    await page.route(`**/${address}*`, async (route) => {
      const answer = await (await route.fetch()).json()
      change(answer)
      await route.fulfill({ json: answer })
    })
}

for (const [name, { account, tells, loses, does, shows }] of Object.entries(rows)) {
  test.describe(() => {
    test.use({ account: `138000000${account}` })

    test(name, async ({ page }) => {
      await thin(page, tells)
      if (loses && 'answer' in loses) await page.route(`**/${loses.answer}`, loseAnswer, { times: 1 })
      if (loses && 'request' in loses)
        await page.route(`**/${loses.request}`, (route) => route.abort(), { times: 1 })
      for (const act of does.flat()) await carryOut(page, act)
      await expect(shown(page).or(page.getByRole('alert')).getByText(shows).first()).toBeVisible()
      await page.unrouteAll({ behavior: 'ignoreErrors' }) // lists still load anew
    })
  })
}
