import { input, many, one, plain, template } from './write.ts'

/** The needs survey, part by part. */
export const needs = [
  template(
    '6201',
    '基本情况',
    plain(
      one('平时由谁照顾', '配偶 子女 保姆或护理员 无人照顾'),
      many('最需要哪些帮助', '做饭 洗澡 陪同就医 打扫卫生 陪伴聊天'),
    ),
  ),
  template(
    '6202',
    '服务意向',
    plain(
      many('感兴趣的服务', '居家护理 辅具租赁 康复训练 慢性病管理（用药与监测）'),
      one('希望多久上门一次', '每天 每周两到三次 每周一次 按需'),
    ),
  ),
  template(
    '6203',
    '联系方式',
    plain(
      input('联系人', 'text', { answerLengthLimit: 20 }),
      input('联系电话', 'phone', { answerLengthLimit: 11, tip: '用于回访，不会外传' }),
      input('方便联系的日期', 'day'),
    ),
  ),
]

/** Asked of customers whose chronic diseases are looked after. */
export const diseases = template(
  '6209',
  '慢性病情况调查',
  plain(
    many('患有哪些慢性病', '高血压 糖尿病 冠心病 脑卒中 慢阻肺'),
    input('其他慢性病'),
    one('是否规律服药', '是 有时忘记 否'),
    many('希望得到的帮助', '用药提醒 血压血糖监测 复诊陪同 饮食指导'),
  ),
)
