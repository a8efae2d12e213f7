export const OTHER = '其他'

/** Why devices are returned; the reason travels as its text. */
export const reasons = [
  '不想要了',
  '颜色/款式/大小不合适',
  '质量原因',
  '少件（含缺少配件）',
  '收到商品破损/污渍',
  OTHER,
].map((text) => ({ text, value: text }))
