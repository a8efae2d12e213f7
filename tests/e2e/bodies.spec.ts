/** What leaves the phone at each submission, compared with what its user has entered. */
import type { Request } from '@playwright/test'
import { addPhoto, carryOut, inDialog, on, press, scan, sign, tab, tick, type Act } from './acts'
import { expect, test } from './app'
import { scanUnits } from './visits'

/**
 * One row makes one test: its key in the table becomes the title, `account` picks the user, `does`
 * drives the screens and `sends` holds what is expected. The lists inside `does` are flattened
 * before the run, so they group acts for the reader without changing their order. In `sends` a
 * single object stands for exactly one request to that address; a list stands for as many requests
 * as it has entries, in that order.
 */
interface Row {
  /** The last digits of the account. */
  account: string
  /** Step by step; what belongs together stands in a list of its own. */
  does: (Act | Act[])[]
  /** The bodies by their addresses: one, or all in their order. What has to be missing is undefined. */
  sends: Record<string, object | object[]>
}

/**
 * Has no slash at its end, so whatever is appended brings its own, as in
 * `${SALES}/components/visitRegistration`.
 */
const SALES = '/assistiveLease/assistiveLeaseManage'
const WORK = `${SALES}/assistiveLease-sps/workList`
/**
 * Stays open at its end, and a row appends the tag it needs: `${WORK_LIST}0` ends in `tagType=0`.
 * The tag decides which buttons the row can press next. The rows use 0 for 预约登记 and 用户放弃, 1 for 操作
 * and 执行, and 4 for 确认接单.
 */
const WORK_LIST = `${WORK}/index?tagType=`
/**
 * Start of the rows in which account 03 moves, deletes, remakes or appeals for a home visit.
 * Refused visits are reached from here through the tab 审核拒绝, so those rows tap it before they look
 * for a customer.
 */
const HOME_VISITS = '/homeVisit/homeVisitManege/homeVisit-hly/workOrder/workOrder'
/**
 * Narrows a work list to one customer before a button is pressed in that customer's entry. It
 * returns two acts, the text for the search field and the press on 搜索, and relies on the
 * flattening of `does`: `find('董玉兰')` stands there as a list and is carried out as two steps.
 */
const find = (name: string): Act[] => [{ 请输入客户姓名或电话: name }, '搜索']

/** A time that was chosen: visits stand at half past midnight before. */
const time = expect.stringMatching(/^\d{4}-\d\d-\d\d (?!00:30:00)\d\d:\d\d:\d\d$/)
/**
 * For dates that depend on the day of the run. The pattern is anchored at both ends, so
 * `2027-01-05` matches, while the same date with a time behind it does not.
 */
const day = expect.stringMatching(/^\d{4}-\d\d-\d\d$/)
/**
 * The address of a stored photo or recording changes with each upload, so just its fixed middle
 * part is compared. In `urls: [file]` the length counts as well: exactly one such address has to
 * be sent.
 */
const file = expect.stringContaining('/file/content/')
/**
 * The strokes themselves are not compared. It is enough that the field carries a picture as a data
 * URL of type JPEG, which an empty or forgotten signature would not.
 */
const signature = expect.stringContaining('data:image/jpeg')
/**
 * Longitude first, then latitude, joined by a comma without a space. Being plain text it is
 * compared character by character, so swapped values, another separator or other decimals fail the
 * row.
 */
const here = '121.478223,31.228458'
/**
 * The map's answer for a place without house numbers: there is a readable address, but where a
 * street number would have its position stands an empty list instead of text. The sign-out that
 * meets it still has to send 福安村, a position near 121.4782 and `isMap: 1`. When the map request is
 * aborted instead, the row after it expects an empty position and `isMap: 0`.
 */
const VILLAGE = {
  infocode: '10000',
  regeocode: { formatted_address: '福安村', addressComponent: { streetNumber: { location: [] } } },
}
/**
 * Asks for no more than the city, because these rows check that an address is sent along at all.
 * The rows where the exact house number matters spell it out, as `arrival` does.
 */
const address = expect.stringContaining('上海市')

/** All kinds of devices; 0 marks those that are advised. */
const advice = (...chosen: string[]) =>
  ['101', '102', '103', '104', '105', '106', '201', '202', '203', '204'].map((astId) => ({
    astId,
    choose: chosen.includes(astId) ? 0 : 1,
  }))

/**
 * Spread into both bodies of the return visit that ends at another door. The phone is moved
 * between the two submissions, so the second body proves that the sign-in keeps its first place
 * and number 62, while the sign-out gets number 72. What is sent is not the browser's raw reading:
 * the longitude set there is 121.4747, and the one expected begins with 121.479.
 */
const arrival = { signInLnglat: expect.stringMatching(/^121\.478/), signInAddr: '上海市静安区康宁路62号' }

/**
 * Keys have to be unique, as they become test titles. Expected objects may leave out fields, so a
 * row names just those it is about, but lists inside them have to agree in length and order: units
 * scanned as …24 and then …25 are expected as …25, …24. Types count too, so `num: '1'` and `num:
 * 1` are different. Addresses need enough of their path to be told apart: `adapt/giveUp` and
 * `allo/giveUp` would both answer to a bare `giveUp`.
 */
const rows: Record<string, Row> = {
  'a return visit to a customer who takes nothing this month': {
    account: '05',
    does: [
      `${SALES}/components/visitRegistration?custId=50027&followUpId=90027`,
      { 请输入本次回访备注: '本月不买' },
      ['设置提醒', '下次回访日期', '确定', '确认'],
      { 请输入下次回访备注: '问用量' },
      ['用户取消（本月）：', { 请输入理由: '家里还有两包' }, '确认'],
      ['A', 'C', addPhoto, '提交'],
    ],
    sends: {
      'adapt/followUpAdd': {
        cancel: 0,
        cancelReason: '家里还有两包',
        intention: 3,
        followUpMark: '本月不买',
        nextFollowUpMark: '问用量',
        followUpId: '90027',
        urls: [file],
      },
    },
  },
  'a device that is exchanged': {
    account: '05',
    does: [
      '/configurationManage/workOder/changeAssistive?workOrderId=10121',
      [press('添加退货'), { '退：': '1' }, 'XL码', { 数量: '2' }, '提交'],
    ],
    sends: {
      'allo/replaceAssistive': {
        params: [
          { astProductId: '10111', num: '1', replaceType: 2 },
          { astProductId: '10113', num: '2', replaceType: 3 },
        ].map((line) => ({ ...line, workOrderId: '10121', custId: '50041', astType: 1 })),
      },
    },
  },
  'devices that are collected': {
    account: '05',
    does: [
      ['/assistiveManage/saleRequest/saleRequestList', on('XS10159', '领用')],
      [scan('1700000000000000051'), scan('1700000000000000010'), '确认领用'],
    ],
    sends: {
      'saleOrder/spsReceive': { saleOrderNum: 'XS10159', deliveryPointId: '601', address, lnglat: here },
    },
  },
  'a return of devices that wait for their collection': {
    account: '05',
    does: [
      '/assistiveManage/saleRequest/saleRequestList',
      [on('XS10159', '退货'), '请选择退货原因', '其他', { 请输入其他原因: '尺寸量错' }, '确认退货', '确认'],
    ],
    sends: {
      'saleOrder/fallbackOrder': {
        saleOrderNum: 'XS10159',
        fallbackReason: '尺寸量错',
        sysSaleAssistives: [
          { astProductId: '10131', number: 4 },
          { astProductId: '20212', number: 1 },
          { astProductId: '20311', number: 1 },
        ],
      },
    },
  },
  'a return of a part of what was bought': {
    account: '05',
    does: [
      '/assistiveManage/saleRequest/chargeBack?requestStatus=10&saleOrderNum=XS10191',
      [tick('成人纸尿裤'), { 成人纸尿裤数量: '2' }, '请选择退货原因', '质量原因', '确认退货', '确认'],
    ],
    sends: {
      'saleOrder/fallbackOrder': {
        fallbackReason: '质量原因',
        sysSaleAssistives: [{ astName: '成人纸尿裤', number: 2 }],
      },
    },
  },
  'samples for a delivery point': {
    account: '05',
    does: [
      '/assistiveManage/sampleRequest',
      ['请选择配送点', '福康里配送点', '护理垫', '60×90cm', { 数量: '3' }, '提交'],
    ],
    sends: {
      'saleOrder/createSampleSaleOrder': {
        deliveryPointId: '603',
        params: [{ astProductId: '10212', number: '3', astType: 1, serviceType: 6 }],
      },
    },
  },
  'units that a disinfection centre takes in, and one that it disinfects': {
    account: '11',
    does: [
      ['/assistiveManage/warehouseList', '/assistiveManage/warehousing'],
      ['请选择消洗中心', '静安消洗中心', scan('1700000000000000024'), scan('1700000000000000025'), '提交'],
      ['扫码消毒', scan('1700000000000000024'), addPhoto, '提交'],
    ],
    sends: {
      'allo/warehousing': {
        params: ['1700000000000000025', '1700000000000000024'].map((nuiqueCode) => ({
          nuiqueCode,
          operateNum: 1,
          disinfectId: '701',
          signInAddr: address,
          signInLnglat: here,
        })),
      },
      'allo/editLeaseStatus': {
        assistiveLeaseId: '8800024',
        address,
        lnglat: here,
        fileDtoList: { fileDtoList: [{ url: file }] },
      },
    },
  },
  'devices that come back to a delivery point': {
    account: '11',
    does: [
      '/assistiveManage/outbound',
      ['请选择配送点', '康宁路配送点', '配送领用', '回退配送点'],
      [press('移除护理垫'), { 数量: '1' }, '确认'],
    ],
    sends: {
      'allo/returnWarehouse': {
        userId: '1011',
        params: [
          { astProductId: '10111', astSubId: null, operateNum: '1', warehouseId: '601', signInLnglat: here },
        ],
      },
    },
  },
  'disinfected units that a driver takes along': {
    account: '12',
    does: [
      (page) =>
        page.route('**/generateIdList/2', (route) =>
          route.fulfill({ json: { code: 200, data: ['91', '92'] } }),
        ),
      '/driverManage/recycleGoods/disinfectionPickup',
      [sign('送货员签字'), '请选择消洗中心', '静安消洗中心'],
      [scan('1700000000000000021'), scan('1700000000000000022'), '取货'],
    ],
    sends: {
      'deliveryWorkOrder/backToCenter': {
        fromWarehouseId: '701',
        pickupLnglatPicture: '91',
        pickupSignUrl: '92',
        pickupSignBase64: signature,
        deliveryOrderDetailDtoList: [{ assistiveLeaseId: '8800022' }, { assistiveLeaseId: '8800021' }],
      },
    },
  },
  'returned goods that a driver picks up': {
    account: '12',
    does: [
      '/driverManage/returnGoods/returnPickup?deliveryOrderNum=PS10218',
      [scanUnits, sign('送货员签字'), addPhoto, '取货'],
    ],
    sends: {
      'deliveryWorkOrder/returnGoodsPickup': {
        deliveryOrderNum: 'PS10218',
        signBizId: 'PS102182',
        signBase64: signature,
        resultLngLat: here,
      },
    },
  },
  'recycled units that a driver brings to a disinfection centre': {
    account: '12',
    does: [
      ['/driverManage/index', '回收', on('车永年', '取货')],
      [sign('送货员签字'), scanUnits, '取货'],
      ['配送中', on('车永年', '送达消洗中心')],
      [sign('消洗员签字'), scanUnits, '确认送达'],
    ],
    sends: {
      'deliveryWorkOrder/recoveryPickup': {
        deliveryOrderNum: 'PS10145',
        signBizId: 'PS101452',
        signBase64: signature,
        pickupLnglat: here,
      },
      'deliveryWorkOrder/recoveryDelivery': {
        deliveryOrderNum: 'PS10145',
        signBizId: 'PS101455',
        signBase64: signature,
        toLngLat: here,
      },
    },
  },
  'materials on their way to a store': {
    account: '12',
    does: [
      '/driverManage/index',
      '物资',
      [on('6600000000000001000', '取货'), '取货', '配送中'],
      [on('6600000000000001000', '送达站点'), sign('站长/站长助理签字'), addPhoto, '确认送达'],
    ],
    sends: {
      'materialWorkOrder/pickOrder': { workOrderId: '6600000000000001000' },
      'materialWorkOrder/completeDelivery': {
        workOrderId: '6600000000000001000',
        sign: signature,
      },
    },
  },
  'other times for visits, and a deletion': {
    account: '05',
    does: [
      `${WORK_LIST}1`,
      [on('沈阿宝', '操作'), '确定', '适配修改时间', '确定', '确认'],
      '配置单',
      [on('季淑芬', '操作'), '确定', '配置修改时间', '确定', '确认'],
      [on('严福根', '操作'), '删除', '确定', '确认'],
    ],
    sends: {
      'adapt/updateTime': { custId: '50005', workOrderId: '10123', appointTime: time, isSyncAllo: false },
      'allo/updateTime': { workOrderId: '10130', appointTime: time },
      'adapt/delWorkOrder': { workOrderId: '10131' },
    },
  },
  'customers who give up before a visit is booked': {
    account: '05',
    does: [
      `${WORK_LIST}0`,
      find('董玉兰'),
      [on('董玉兰', '用户放弃'), { 请输入放弃理由: '暂不需要' }, '确认'],
      find('江月琴'),
      [on('江月琴', '用户放弃'), { 请输入放弃理由: '已经自己买了' }, '确认'],
    ],
    sends: {
      'adapt/giveUp': { custId: '50001', giveupReason: '暂不需要' },
      'allo/cancel': { custId: '50003', cancelReason: '已经自己买了' },
    },
  },
  'visits that customers have booked online': {
    account: '05',
    does: [`${WORK_LIST}4`, on('鲍根宝', '确认接单'), '确认', on('娄巧云', '确认接单'), '提交'],
    sends: {
      'adapt/appointment': {
        custId: '50025',
        receivingOrderId: '7001',
        appointTime: time,
        isSyncAllo: false,
      },
      'orderCreate/addOrder': {
        custId: '50026',
        receivingOrderId: '7002',
        bizAlloInfos: [
          { astProductId: '10112', astType: 1, num: 4 },
          { astProductId: '20211', astType: 2, num: 1, startDate: day, endDate: day },
        ],
      },
    },
  },
  'a configuration that is booked, and two that are given up': {
    account: '05',
    does: [
      '/configurationManage/taskReservation',
      [on('苗秀芝', '预约登记'), '预约登记时间', '确定', '确认'],
      [on('费大勇', '用户取消(本月)'), { 请输入理由: '还有两包' }, '确认'],
      '查看已预约',
      [on('季淑芬', '用户取消(本月)'), { 请输入理由: '住院' }, '确认'],
    ],
    sends: {
      'allo/appointment': { custId: '50027', appointTime: time },
      'allo/giveUp': [
        { custId: '50030', giveupAlloReason: '还有两包' },
        { workOrderId: '10130', giveupAlloReason: '住院' },
      ],
    },
  },
  'devices advised by telephone': {
    account: '05',
    does: [
      `${WORK_LIST}0`,
      find('董玉兰'),
      [on('董玉兰', '预约登记'), '预约登记时间', '确定', '电话适配', '确认'],
      [tick('护理垫'), tick('轮椅'), '提交'],
    ],
    sends: {
      'adapt/appPhoneAdapt': { appointTime: time, receivingOrderId: null, param: advice('102', '202') },
    },
  },
  'a leased unit that is paused, a remark, and a longer lease': {
    account: '05',
    does: [
      '/myCustomer/myCustomer?custId=50027',
      ['修改状态', '暂停报备', '确定'],
      ['添加备注', { 请输入备注: '下午在家' }, '确认'],
      ['续租', press('选择时间'), '确定', '选择时间', press('下个月'), '5', '25', '确定', '提交'],
    ],
    sends: {
      'customer/editLeaseOperate': { custId: '50027', astType: '2', params: { astLeaseOperateType: '6' } },
      'customer/updateCustRemark': { custId: '50027', remark: '下午在家' },
      'orderCreate/addOrder': {
        bizAlloInfos: [
          {
            astSubId: '8800036',
            astType: 2,
            serviceType: '2',
            startDate: expect.stringMatching(/-05$/),
            endDate: expect.stringMatching(/-25$/),
          },
        ],
      },
    },
  },
  'devices that are leased on, and others that are bought again': {
    account: '05',
    does: [
      '/assistiveManage/saleRequest/saleRequest?type=1',
      [press('添加客户'), { 输入姓名查找: '苗秀芝' }, '搜索', tick('选择苗秀芝'), press('提交')],
      [press('编辑辅具'), '初次配置', '续租', '提交'],
      [press('编辑辅具'), press('续租'), '续买', '提交'],
      `${WORK}/appConfig?custId=50028&workOrderType=2&type=1&workOrderId=10199&alloWorkOrderId=10200`,
      ['初次配置', '续买', press('选择时间'), '确定', '提交'],
    ],
    sends: {
      'saleOrder/appendAssistive': [
        { params: [{ custId: '50027', astProductId: '20311', number: 1, astType: 2, serviceType: 2 }] },
        {
          params: [
            { astProductId: '10121', number: 3, astType: 1, serviceType: 3 },
            { astProductId: '10221', number: 2, astType: 1, serviceType: 3 },
          ],
        },
      ],
      'orderCreate/addOrder': {
        bizAlloInfos: [
          { workOrderId: '10200', astProductId: '10131', number: 4, astType: 1, serviceType: 3 },
        ],
      },
    },
  },
  'devices that an adaptation settled': {
    account: '05',
    does: [
      '/aptamerManage/configTable?workOrderId=10129&zoneId=310106&alloWorkOrderId=10136',
      [addPhoto, '提交'],
    ],
    sends: {
      'adapt/addAstProduct': {
        param: [
          { astType: 1, astProductId: '10121', num: 3 },
          { astType: 1, astProductId: '10221', num: 2 },
          { astType: 2, astProductId: '20311', num: 1, astSubId: '8800011' },
        ].map((line) => ({ ...line, workOrderId: '10136', custId: '50017', serviceType: 1 })),
      },
    },
  },
  'why an order is late': {
    account: '05',
    does: [
      `${WORK_LIST}1`,
      on('闵桂英', '执行'),
      ['请选择逾期原因', '其他', { 请输入其他原因: '搬家中' }],
      [addPhoto, { 请输入备注: '二月再约' }, '下一步'],
    ],
    sends: {
      'workOrder/orderExpected': {
        workOrderId: '10126',
        expectedReason: '搬家中',
        expectedRemark: '二月再约',
      },
    },
  },
  'why a customer waits': {
    account: '05',
    does: [
      `${SALES}/assistiveLease-sps/overdueWarning/overdueExplain?custId=50002&workOrderType=1`,
      [{ 请输入逾期原因: '老人住院' }, addPhoto, '提 交'],
    ],
    sends: {
      'adapt/overdueAdd': {
        custId: '50002',
        workOrderType: '1',
        aptamerId: '1005',
        overdueMsg: '老人住院',
        urls: [file],
      },
    },
  },
  'an evaluation that is stopped, and one that is handed over': {
    account: '13',
    does: [
      '/evaluate/evaluateTaskProjectBased/index',
      [press('终止评估'), '请选择', '其他', { 请输入其他: '搬到外地' }, '提交'],
      [tab('进行中'), on('龚阿妹', '任务移交'), '移交'],
    ],
    sends: {
      'valuationCustomer/giveUp': { id: '70001', abandonReason: '搬到外地' },
      'app/transfer': { workOrderId: '76002' },
    },
  },
  'a refused care visit that is made once more': {
    account: '01',
    does: ['长护上门', press('审核拒绝工单'), on('许文忠', '操作'), '重新预约', '确定', '确认'],
    sends: {
      'nursing/appointment': { careOrderId: '100100002', careCustId: '1001011', appointTime: time },
    },
  },
  'a return visit that ends at another door': {
    account: '01',
    does: [
      ['长护上门', press('服务客户数'), on('陈桂芳', '回访'), '上门回访', addPhoto],
      (page) => page.context().setGeolocation({ longitude: 121.4747, latitude: 31.2304 }),
      (page) => page.evaluate(() => localStorage.removeItem('lonLat')), // it was of the last minutes
      '提交',
    ],
    sends: {
      'careorder/customerFollowup/addOrUpdateFollowup': [
        { customerId: '1001001', ...arrival },
        {
          ...arrival,
          signOutLnglat: expect.stringMatching(/^121\.479/),
          signOutAddr: '上海市静安区康宁路72号',
        },
      ],
    },
  },
  'another time for a home visit, and a deletion': {
    account: '03',
    does: [
      HOME_VISITS,
      [on('江德海', '操作'), '确定', '确认'],
      [on('柳如珍', '操作'), '删除', '确定', '确认'],
    ],
    sends: {
      'order/updateAppointTime': { careOrderId: '100300015', appointTime: time },
      'order/delete': { careOrderId: '100300014' },
    },
  },
  'a sign-out in a village, where the map knows no house numbers': {
    account: '03',
    does: [
      (page) => page.route('**/geocode/regeo*', (route) => route.fulfill({ json: VILLAGE })),
      [(page) => page.getByText('居家上门').tap(), on('施月英', '执行'), press('签退')],
    ],
    sends: {
      'order/checkPosition': {
        signOutAddr: '福安村',
        signOutLnglat: expect.stringMatching(/^121\.4782\d+,31\.2284\d+$/),
        isMap: 1,
      },
    },
  },
  'a sign-out while the map service fails': {
    account: '04',
    does: [
      (page) => page.route('**/geocode/regeo*', (route) => route.abort()),
      [(page) => page.getByText('居家培训').first().tap(), on('施月英', '执行'), press('签退')],
    ],
    sends: { 'order/checkPosition': { careOrderStatus: '50', signOutLnglat: '', isMap: 0 } },
  },
  'an appeal against a refused home visit': {
    account: '03',
    does: [
      HOME_VISITS,
      [tab('审核拒绝'), on('龚美娣', '操作'), '申诉', '确定'],
      [{ 请输入申述理由: '照片已补' }, '提交申述'],
    ],
    sends: {
      'order/applyForAppeal': {
        careOrderId: '100300001',
        representationsReason: '照片已补',
        auditStatus: '0',
        voice: file,
      },
    },
  },
  'a refused home visit that is made once more': {
    account: '03',
    does: [HOME_VISITS, tab('审核拒绝'), on('毛根发', '操作'), '重新预约', '确定', '确认'],
    sends: {
      'order/rescheduleOrder': {
        careOrderId: '100300002',
        appointTime: expect.stringMatching(/ \d\d:\d\d:00$/),
      },
    },
  },
  'a customer of the general CRM': {
    account: '14',
    does: [
      '/crmManageGeneral/crmAddCustomerGeneral/index',
      ['请选择', '社区居委会', { 请输入客户姓名: '安泰居委会', 请输入联系电话: '021-55661234' }],
      ['请选择所属区域', '上海市', '市辖区', '静安区', '请选择人员', '卓文斌', '推荐'],
    ],
    sends: {
      'keltCustomer/add': {
        custName: '安泰居委会',
        phone: '021-55661234',
        type: '8102',
        zoneId: '310106',
        followerId: '2102',
        referrerId: '1014',
        storeId: undefined,
        intention: undefined,
        intentionBusiness: undefined,
      },
    },
  },
  'a correction in the general CRM': {
    account: '14',
    does: [
      '/crmManageGeneral/crmMyClientGeneral/index',
      [on('颐和护理院', '编辑'), { 请输入备注: '周末有人' }, '提交'],
    ],
    sends: {
      'keltCustomer/edit': {
        custId: '95001',
        custName: '颐和护理院',
        phone: '13600265001',
        type: '8101',
        zoneId: '310106',
        followerId: '1014',
        remark: '周末有人',
      },
    },
  },
  'a call in the general CRM': {
    account: '14',
    does: [
      '/crmManageGeneral/crmMyClientGeneral/index',
      [on('颐和护理院', '跟进'), '确定', '请选择下次跟进方式', '上门拜访'],
      ['请选择跟进状态', '已关闭', { 请输入备注信息: '已发资料' }, '提交'], // which hides the next one
    ],
    sends: {
      'keltOrder/submitOrder': {
        followerStatus: '40',
        nextType: '20',
        nextAppointTime: '',
        remark: '已发资料',
        intentionBusiness: undefined,
      },
    },
  },
  'a problem that is reported': {
    account: '01',
    does: ['个人信息', '投诉建议', '业务问题', { 请输入问题描述: '积分没有更新' }, '提交'],
    sends: {
      'center/addFeedback': {
        problemType: '2',
        problemDesc: '积分没有更新',
        concats: '林小雅',
        phone: '13800000001',
        urls: [],
      },
    },
  },
  'a job that goes on': {
    account: '01',
    does: [
      '/mine/myFiles/personSet?type=work&userId=1001&userProfileId=71001',
      [{ 请输入公司名称: '安泰养老院' }, '请选择开始时间', '确定', '保存'],
    ],
    sends: {
      'sysUserProfileDetail/saveOrUpdate': {
        type: '20',
        name: '安泰养老院',
        startTime: expect.stringMatching(/^\d{4}-\d\d$/),
        endTime: null,
      },
    },
  },
  'a task that is closed': {
    account: '01',
    does: ['工作台', press('关闭'), { 请输入内容: '重复' }, inDialog('提交')],
    sends: { 'workbenchTask/closeTask': { closeReason: '重复' } },
  },
  'a competitor that is renamed': {
    account: '06',
    does: [
      '/workBench/storeRanking/companyManage?storeId=3101060501',
      [press('编辑'), { 请输入公司名称: '安康护理' }, '确定'],
    ],
    sends: { 'sysCompany/edit': { companyId: '801', companyName: '安康护理' } },
  },
}

/** A body with the JSON texts in it read. */
function bodyOf(request: Request): object {
  // Expects a request that carries a body. For one without, `postData()` gives null and the next
  // line would throw, so an address that is also fetched without a body does not belong in
  // `sends`.
  const text = request.postData()!
  // A multipart form starts with its boundary, which begins with two hyphens; JSON cannot start
  // like that. The pattern takes the parts in which the name is directly followed by the empty
  // line, so parts with a file name are passed over. Values are read up to the end of their line
  // and stay text: a part named `id` with the value 7 becomes `{ id: '7' }`.
  if (text.startsWith('--'))
    return Object.fromEntries(
      [...text.matchAll(/name="(\w+)"\r\n\r\n(.*)\r\n/g)].map(([, name, value]) => [name, value]),
    )
  // Some bodies carry a list of objects as text inside the JSON. The reviver sees each value and
  // parses texts that begin with `[{`, so `{"params":"[{\"num\":1}]"}` turns into `{ params: [{
  // num: 1 }] }` and a row can write the list plainly. Other texts, `[]` and `["a"]` among them,
  // stay as they are, and so does such a text within a list that was itself text.
  return JSON.parse(text, (_, value) =>
    typeof value === 'string' && value.startsWith('[{') ? JSON.parse(value) : value,
  )
}

// Runs while the test file is loaded and registers one test per row, so a failing row does not
// keep the others from running and each can be started by its title.
for (const [name, { account, does, sends }] of Object.entries(rows)) {
  // The group has no title and is there for its scope: `test.use` holds for the whole group or
  // file it stands in, and without a group of its own each row's account would reach beyond its
  // test.
  test.describe(() => {
    // Nine digits and the row's two make the full number: `05` gives 13800000005. The two digits
    // are kept as text because a number would lose the leading zero.
    test.use({ account: `138000000${account}` })

    test(name, async ({ page }) => {
      // Brings both ways of writing `sends` into one form. A single body is wrapped into a list,
      // and a list that was wrapped is opened again by `flat()`, so `{…}` becomes `[{…}]` and
      // `[{…}, {…}]` stays as it is. Everything below can then count and compare lists.
      const expected = Object.entries(sends).map(([address, body]) => [address, [body].flat()] as const)
      // Filled by the listener while the acts run, with the bodies of each address in the order in
      // which they left. An address gets its list with its first request, so one that was never
      // called is missing here and fails the comparison.
      const sent: Record<string, object[]> = {}
      // Has to be registered before the first act, since requests that went out earlier are not
      // reported afterwards. The event comes when a request is issued, whatever the answer will
      // be, so a submission that is repeated counts twice.
      page.on('request', (request) => {
        // Compares the end of the URL, which makes host and leading path irrelevant; an address
        // followed by a query does not match. If nothing fits, the empty list leaves both names
        // undefined.
        const [address, bodies] = expected.find(([one]) => request.url().endsWith(one)) ?? []
        // Lists, uploads and all else that the row does not name pass by unrecorded. A row
        // therefore says nothing about submissions to addresses outside its `sends`.
        if (!address) return
        // An expected undefined matches just where the field exists, and JSON cannot carry
        // undefined. So the fields of the first expected body are laid down as undefined and the
        // real body is spread over them. With `storeId: undefined` expected, a body without
        // `storeId` passes, while one that sends an empty text overwrites the placeholder and
        // fails. This covers top-level fields, and an undefined has to stand in the first body of
        // its address.
        const missing = Object.keys(bodies![0]!).map((field) => [field, undefined])
        ;(sent[address] ??= []).push({ ...Object.fromEntries(missing), ...bodyOf(request) })
      })
      // Strictly one after another, because each act works on the screen that the one before has
      // left. `flat()` removes one level, which is as deep as the groups in `does` go.
      for (const act of does.flat()) await carryOut(page, act)
      // The last act can be over before its request has left, so the count is awaited rather than
      // read once. It is the total over all addresses: a booking with one body and two
      // cancellations under `allo/giveUp` make three. With too few or too many the poll runs into
      // its timeout.
      await expect
        .poll(() => Object.values(sent).flat())
        .toHaveLength(expected.flatMap(([, all]) => all).length)
      // Compares address by address and body by body. The order within one address is checked; the
      // order between different addresses is not, as they are separate keys of the object.
      expect(sent).toMatchObject(Object.fromEntries(expected))
    })
  })
}
