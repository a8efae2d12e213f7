import { ATTACHMENT, CERTIFICATE, SKILL, WORK, type ProfileDetailType } from '@/records/personal/userProfile'

export interface Editor {
  title: string
  /** What is deleted, in the question that asks first. */
  label: string
  type?: ProfileDetailType
  /** The label and hint of the entry's name, and what is said without one. */
  name?: { label: string; placeholder: string; missing: string }
  hasPhotos?: boolean
}

const NAME = { placeholder: '请输入', missing: '请填写名称' }

/** What the page edits, by its address. */
const EDITORS: Record<string, Editor> = {
  profile: { title: '个人介绍', label: '附件' },
  skill: { title: '添加专业技能', label: '技能', type: SKILL, name: { label: '技能名称', ...NAME } },
  work: {
    title: '工作经历',
    label: '工作经历',
    type: WORK,
    name: { label: '公司名称', placeholder: '请输入公司名称', missing: '请填写公司名称' },
  },
  certificate: {
    title: '资格证书',
    label: '资格证书',
    type: CERTIFICATE,
    name: { label: '证书名称', ...NAME },
    hasPhotos: true,
  },
  attachment: {
    title: '其它附件',
    label: '附件',
    type: ATTACHMENT,
    name: { label: '附件名称', ...NAME },
    hasPhotos: true,
  },
}

export const editorOf = (type = ''): Editor => EDITORS[type] ?? { title: '编辑', label: '附件' }
