import { ATTACHMENT, CERTIFICATE, SKILL, WORK, type ProfileDetailType } from '@/records/personal/userProfile'

/** The kinds of entries, in the order in which a personal file shows them. */
export const SECTIONS: { type: ProfileDetailType; title: string; none: string }[] = [
  { type: SKILL, title: '专业技能', none: '暂无专业技能' },
  { type: WORK, title: '工作经历', none: '暂无工作经历' },
  { type: CERTIFICATE, title: '资格证书', none: '暂无资格证书' },
  { type: ATTACHMENT, title: '其它附件', none: '暂无其他附件' },
]
