import { INTENTIONS } from '@/records/leasing/assistiveCustomer'

/** The levels that a visit can give a customer's intention; 0 stands for one not judged. */
export const levels = [1, 2, 3, 4, 5, 6].map((value) => ({ text: INTENTIONS[value]!, value }))

/** What speaks for which level. */
export const HINTS = [
  'A当月不购买次月需要望联系',
  'A需求量大，望调配',
  'A有需求购买，参保人住院无法配送(备注预计出院时间)',
  'A用量少还有，后面联系(备注:家里还有多少，预计用多久，询问大致用完的时间，备注联系)',
  'B天气不合适先不要',
  'B参保人离开大成都(备注预计回来时间))',
  'B适合用但老人抗拒',
  'C无法取得联系',
  'C通过其他渠道购买',
  'C健康未用尿不湿',
  'D质量不好不考虑购买',
  'D要给钱便不要',
  'D代理人不明原因抵触',
  'E对象为小孩，没有适配产品',
  'E变更辅具机构（备注原因）',
  'F入住养老院',
]
