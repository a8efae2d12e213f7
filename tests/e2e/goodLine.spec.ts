/** A tap sends its step at once: it waits for no answer that the step does not need. */
import type { Page } from '@playwright/test'
import { button, expect, shown, test } from './app'
import { choose, phonePhoto } from './hands'
import { section } from './visits'
import { addPhoto, carryOut, inDialog, on, press, sign, tab, type Act } from './acts'

interface Road {
  /** The last digits of the account. */
  account: string
  does: (Act | Act[])[]
  /** What the way there cannot do without; all else that is asked for finds nothing. */
  needs: string[]
  /** The step, and what the user reads once it is done. */
  sends: string
  reads: string
}

const SALES = '/assistiveLease/assistiveLeaseManage'

async function photographs(page: Page) {
  const group = section(page, '上传图片')
  await choose(page, () => group.getByRole('button', { name: /添加照片/ }).tap(), await phonePhoto(page))
  await expect(group.getByRole('button', { name: /^查看/ })).toBeVisible()
}

const item = (value: object) => `item=${encodeURIComponent(JSON.stringify(value))}`

const roads: Record<string, Road> = {
  'a customer is booked for care': {
    account: '01',
    does: [
      '长护上门',
      [
        (page) => shown(page).locator('.strip button').nth(3).tap(),
        press('去预约'),
        '月计划4',
        '选择该计划',
        '确认',
      ],
    ],
    needs: ['order/homePage', 'selectCarePlanListByCust', 'customer/getCustInfo'],
    sends: 'nursing/appointment',
    reads: '预约成功',
  },
  'a customer is booked for a home visit': {
    account: '03',
    does: [(page) => page.getByText('居家上门').first().tap(), tab('推荐'), on('严素琴', '去预约'), '确认'],
    needs: ['listHaveCustProjectsByUserIdAndStatus', 'appRecommendations', 'getCustInfo'],
    sends: 'order/addByApp',
    reads: '预约成功',
  },
  'a stay in hospital is reported': {
    account: '05',
    does: [
      `${SALES}/components/special-report?${item({ custId: '50005', reportType: 3, btnStatus: 1 })}`,
      [press('选择发生时间'), '确定', addPhoto, '确认', inDialog('确认'), inDialog('确认')],
    ],
    needs: ['customer/50005', 'adapt/uploadPhoto', 'checkCustConfigAndLease'],
    sends: 'adapt/reportingAndDelWorkOder',
    reads: '上报成功',
  },
  'a return visit is registered': {
    account: '05',
    does: [
      `${SALES}/components/visitRegistration?custId=50027&followUpId=90027`,
      [{ 请输入本次回访备注: '下周联系' }, '提交'],
    ],
    needs: ['adapt/custById'],
    sends: 'adapt/followUpAdd',
    reads: '提交成功',
  },
  'a customer is booked for an adaptation': {
    account: '05',
    does: [
      `${SALES}/assistiveLease-sps/workList/index?tagType=0`,
      [{ 请输入客户姓名或电话: '董玉兰' }, '搜索', on('董玉兰', '预约登记')],
      [press('预约登记时间'), '确定', '上门适配', '确认'],
    ],
    needs: ['getUndoInfoByType'],
    sends: 'adapt/appointment',
    reads: '预约登记成功',
  },
  'a visit is signed in, and a photo of it sent': {
    account: '05',
    does: ['/aptamerManage/taskExecute', on('沈阿宝', '执行'), press('已确认'), photographs],
    needs: ['getUnExecutedCusInfo', 'getCustInfoByWorkOrderId/10123', 'map/regeo', 'adapt/checkPosition'],
    sends: 'adapt/uploadPhoto',
    reads: '上传图片',
  },
  'devices leave a delivery point': {
    account: '11',
    does: [
      '/assistiveManage/outbound',
      [press('配送点：'), '康宁路配送点', press('成人纸尿裤'), press('M码'), { 数量: '2' }, '确认'],
    ],
    needs: ['listWarehouse', 'getAstList', 'getAstProductList', 'map/regeo'],
    sends: 'allo/outbound',
    reads: '操作成功',
  },
  'samples are asked for': {
    account: '05',
    does: [
      '/assistiveManage/sampleRequest',
      ['请选择配送点', '福康里配送点', '护理垫', '60×90cm', { 数量: '3' }, '提交'],
    ],
    needs: ['listWarehouse', 'getAstList', 'getAstProductList/102'],
    sends: 'saleOrder/createSampleSaleOrder',
    reads: '提交成功',
  },
  'a driver photographs what was delivered': {
    account: '12',
    does: [
      '/driverManage/index',
      '物资',
      on('6600000000000001000', '取货'),
      '取货',
      '配送中',
      on('6600000000000001000', '送达站点'),
      sign('站长/站长助理签字'),
      addPhoto,
      '确认送达',
    ],
    needs: [
      'diverOrder',
      'materialWorkOrder/detailById',
      'materialWorkOrder/pickOrder',
      'file/uploadFileWithBiz',
    ],
    sends: 'materialWorkOrder/completeDelivery',
    reads: '确认送达成功',
  },
  'a person is claimed for an evaluation': {
    account: '13',
    does: ['/evaluate/evaluateTaskProjectBased/index', on('朱福珍', '领取'), inDialog('领取')],
    needs: ['valuationProject/list', 'app/listProjectCustomer'],
    sends: 'addProjectWorkOrderFromApp',
    reads: '领取成功',
  },
  'a customer is added to the CRM': {
    account: '14',
    does: [
      '/crmManageGeneral/crmAddCustomerGeneral/index',
      ['请选择', '社区居委会', { 请输入客户姓名: '安泰居委会', 请输入联系电话: '021-55661234' }],
      ['请选择所属区域', '上海市', '市辖区', '静安区', '请选择人员', '卓文斌', '推荐'],
    ],
    needs: ['zone/listAll', 'keltCustomerType/listByQuery', 'queryUserListByZoneIds'],
    sends: 'keltCustomer/add',
    reads: '成功',
  },
  'a call to a CRM customer is begun': {
    account: '14',
    does: [
      '/crmManageGeneral/crmMyClientGeneral/index',
      on('颐和护理院', '跟进'),
      '确定',
      '请选择跟进状态',
      '已申请',
      '提交',
    ],
    needs: ['keltCustomer/myCustomers', 'keltOrder/add', 'keltOrder/detailById'],
    sends: 'keltOrder/submitOrder',
    reads: '跟进记录提交成功',
  },
  'a customer is visited to ask how the service was': {
    account: '01',
    does: [
      `/followUpVisit/homeVisit/index?${item({ followupType: '1', visitType: 'careorder', customerId: '1001001' })}`,
    ],
    needs: ['map/regeo'],
    sends: 'customerFollowup/addOrUpdateFollowup',
    reads: '签到成功',
  },
  'a task is handed in': {
    account: '01',
    does: ['工作台', press('提交'), { '请输入...': '两具灭火器正常' }, press('提交任务')],
    needs: ['unCompletedTask', 'workbenchTask/detailById'],
    sends: 'workbenchTask/submitTask',
    reads: '任务提交成功',
  },
}

for (const [name, { account, does, needs, sends, reads }] of Object.entries(roads)) {
  test.describe(() => {
    test.use({ account: `138000000${account}` })

    test(name, async ({ page }) => {
      const isNeeded = (url: string) => [...needs, sends].some((one) => url.includes(one))
      await page.route(/\/api\//, (route) =>
        isNeeded(route.request().url()) ? route.continue() : route.fulfill({ status: 404 }),
      )
      const codes: number[] = []
      page.on('response', async (response) => {
        if (response.url().endsWith(sends)) codes.push((await response.json()).code)
      })
      for (const act of does.flat()) await carryOut(page, act)
      await expect(page.getByText(reads).first()).toBeVisible()
      await expect.poll(() => codes).toEqual([200])
    })
  })
}

test.describe(() => {
  test.use({ account: '13800000005' })

  test('a first refusal is believed, whatever its words', async ({ page }) => {
    await page.route('**/adapt/appointment', (route) =>
      route.fulfill({ json: { code: 500, msg: '请勿重复提交，请稍后' } }),
    )
    for (const act of roads['a customer is booked for an adaptation']!.does.flat()) await carryOut(page, act)
    await expect(page.getByText('请勿重复提交，请稍后')).toBeVisible()
    await expect(button(page, '确认')).toBeEnabled()
    await expect(page.getByText('预约登记成功')).toHaveCount(0)
  })
})
