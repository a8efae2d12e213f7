import type { Id } from './codes'

/** A stored file. Photos, recordings and attachments belong to a group; records keep the group's id alone. */
export interface BizFile {
  bizFileId: Id
  url: string
  /** The stored name with its extension. */
  filename: string
  /** The file group. */
  bizId: Id
}

export interface BizFileGroup {
  bizId: Id
  bizFileList: BizFile[]
}

/** A photo that travels as text, for endpoints that take no upload. */
export interface Base64File {
  fileBase64Str: string
  bizId: Id
}

/** The id of a new file group: the time in milliseconds and six random digits. Draw one for each group. */
export const newGroupId = () => `${Date.now()}${100_000 + Math.floor(Math.random() * 900_000)}`
