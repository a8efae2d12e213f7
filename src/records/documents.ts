import { endingOf } from '@/platform/files'

/** What attachments can be, by the endings of their names. */
export const PICTURES = ['png', 'jpg', 'jpeg', 'gif', 'bmp']
export const DOCUMENTS = ['doc', 'docx', 'xls', 'xlsx', 'pdf', 'ppt', 'pptx', 'txt']

export const isPicture = (name = '') => PICTURES.includes(endingOf(name))
export const isDocument = (name = '') => DOCUMENTS.includes(endingOf(name))
