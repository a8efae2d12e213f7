/** The photo groups of a visit, in the order of the screen. A key is the order's field with the file group's id. */
export const PHOTO_GROUPS = [
  { key: 'abnormalExplainPicture', title: '上传异常照片', max: 1 },
  { key: 'preServicePicture', title: '上传服务前照片', max: 9 },
  { key: 'inServicePicture', title: '上传服务中照片', max: 9 },
  { key: 'afterServicePicture', title: '上传服务后照片', max: 9 },
] as const

export type PhotoGroupKey = (typeof PHOTO_GROUPS)[number]['key']
