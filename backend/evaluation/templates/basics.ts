/*
 * Defines the two opening questionnaires, 6101 on one page and 6102 in four steps. The helpers
 * describe each question without an id; template numbers them by position, so moving or inserting
 * a question changes the ids of those after it in its group. Step 3 of the second one spans two
 * groups, the plain questions and the medicine cards.
 */
import { cards, choosable, inStep, input, many, one, plain, template } from './write.ts'

const must = { isRequired: 1 }
/**
 * Options are split at spaces, which gives two here, both with score 0.
 */
const YES_NO = '有 无'

/** Who is evaluated, asked on one page. */
export const generalBasics = template(
  '6101',
  '评估信息及评估对象基本信息',
  plain(
    input('姓名', 'text', { onlyShow: 1, isRequired: 1 }),
    input('出生日期', 'day', must),
    input('身高', 'number', { unit: 'cm', answerLengthLimit: 6 }),
    input('体重', 'number', { unit: 'kg', answerLengthLimit: 6 }),
    one('居住状况', '独居 与配偶居住 与子女居住 养老机构 其他…', must),
    many('经济来源', '退休金/养老金 子女补贴 亲友资助 其他补贴', { ...must, remark: '可多选' }),
    one('昏迷', YES_NO, { ...must, tip: '呼唤和疼痛刺激均无反应' }),
  ),
  choosable(
    '其他情况（有则勾选）',
    one('痴呆或精神障碍', '轻度 中度 重度', { isChoose: 1, remark: '以专科诊断为准' }),
    input('过敏史', 'text', { isChoose: 1 }),
    one('近30天内跌倒', '1次 2次 3次及以上', { isChoose: 1 }),
  ),
  cards(
    '信息提供者',
    input('姓名', 'text', must),
    input('联系电话', 'phone', { ...must, answerLengthLimit: 11 }),
    input('与评估对象的关系'),
  ),
)

/**
 * Each event becomes a question of step 2, numbered in this order: 跌倒 is 6102201, 走失 is 6102202.
 */
const events = ['跌倒', '走失', '噎食', '自杀、自伤']

/** The same in four steps. */
export const steppedBasics = template(
  '6102',
  '评估信息及评估对象基本信息（A类）',
  plain(
    ...inStep(
      '1',
      input('姓名', 'text', { onlyShow: 1, isRequired: 1 }),
      input('出生日期', 'day', must),
      input('身高', 'number', { unit: 'cm', isRequired: 1 }),
      input('体重', 'number', { unit: 'kg', isRequired: 1 }),
      one('文化程度', '文盲 小学 初中 高中/中专 大专及以上'),
      one('居住状况', '独居 与配偶居住 与子女居住 养老机构 其他…'),
    ),
  ),
  plain(...inStep('2', ...events.map((event) => one(event, '无 1次 2次 3次及以上')))),
  plain(
    ...inStep(
      '3',
      one('昏迷', YES_NO),
      one('痴呆或精神障碍', '无 轻度 中度 重度'),
      one('营养不良：体质指数（BMI）低于正常值', YES_NO, { remark: '填写身高和体重后自动得出' }),
      many('疾病诊断', '高血压病 冠心病 糖尿病 肺炎 慢性阻塞性肺疾病 脑出血 脑梗塞 骨折 帕金森综合征'),
    ),
  ),
  cards('用药情况', ...inStep('3', input('药物名称', 'text', must), input('服药方法'), input('用药剂量'))),
  choosable(
    '其他情况',
    ...inStep('4', one('压力性损伤', '无 Ⅰ期 Ⅱ期 Ⅲ期 Ⅳ期'), one('鼻饲管', YES_NO), input('补充说明')),
  ),
)
