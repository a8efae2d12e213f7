/*
 * Keeps uploaded files in memory and serves, lists and deletes them over HTTP. The store maps each
 * file id to its bytes and details; a group is no structure of its own but the files with the same
 * bizId, found by going through the map. Uploads and data URLs both end in add, which makes the id
 * and the address. Lists and upload answers carry the details alone, and the bytes go out through
 * the content address.
 */
import { fail, ok, open, timeText, type Area, type Handler, type World } from './core.ts'

/** Stored files, by file group. Their content lives as long as the process. */
export interface StoredFile {
  bizFileId: string
  url: string
  filename: string
  bizId: string
  createTime: string
  bytes: Uint8Array<ArrayBuffer>
  type: string
}

/**
 * Read in both directions: add looks up a type by ending, addDataUrl an ending by type. There the
 * first match wins, so image/jpeg gives jpg.
 */
const types: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  svg: 'image/svg+xml',
  webp: 'image/webp',
  mp3: 'audio/mpeg',
  wav: 'audio/wav',
  pdf: 'application/pdf',
}

export const fileStore = (_world: World) => {
  const stored = new Map<string, StoredFile>()
  return {
    add(bizId: string, filename: string, bytes: Uint8Array<ArrayBuffer>, type = ''): StoredFile {
      const bizFileId = crypto.randomUUID()
      // A name without a dot counts as its own ending; photo, say, finds no type and falls back to
      // application/octet-stream unless the caller gave one.
      const ending = filename.split('.').pop()!.toLowerCase()
      const file = {
        bizFileId,
        url: `/api/file/content/${bizFileId}/${encodeURIComponent(filename)}`,
        filename,
        bizId,
        createTime: timeText(),
        bytes,
        type: type || types[ending] || 'application/octet-stream',
      }
      stored.set(bizFileId, file)
      return file
    },
    /** Keeps the picture or recording of a data URL; other texts (a stored address) stay as they are. */
    addDataUrl(bizId: string, name: string, text: string): string {
      // Only base64 is decoded, and parameters may stand before it:
      // data:audio/webm;codecs=opus;base64,… gives audio/webm, and the ending webm because the
      // table lacks that type.
      const match = /^data:([^;,]*)[^,]*;base64,(.*)$/s.exec(text)
      if (!match) return text
      const ending = Object.keys(types).find((key) => types[key] === match[1]) ?? match[1]!.split('/').pop()
      // Goes through this, so addDataUrl must be called on the store and not passed on by itself.
      return this.add(bizId, `${name}.${ending}`, new Uint8Array(Buffer.from(match[2]!, 'base64')), match[1])
        .url
    },
    /** Takes the file of a multipart upload; `part` names its field. */
    async addUpload(
      form: FormData | undefined,
      bizId: string,
      part = 'file',
    ): Promise<StoredFile | undefined> {
      const file = form?.get(part)
      // A text field is no File, and an empty one is what browsers send when no file was chosen.
      if (!(file instanceof File) || !file.size) return undefined
      return this.add(bizId, file.name, new Uint8Array(await file.arrayBuffer()), file.type)
    },
    get: (bizFileId: string) => stored.get(bizFileId),
    group: (bizId: string) => [...stored.values()].filter((file) => file.bizId === bizId),
    // Like removeGroup it does not use this, so the batch handlers can hand it straight to
    // forEach.
    remove: (bizFileId: string) => stored.delete(bizFileId),
    removeGroup: (bizId: string) =>
      [...stored.values()]
        .filter((file) => file.bizId === bizId)
        .forEach((file) => stored.delete(file.bizFileId)),
  }
}

/** A file as the service lists it. */
export const bizFile = ({ bizFileId, url, filename, bizId, createTime }: StoredFile) => ({
  bizFileId,
  url,
  filename,
  bizId,
  createTime,
})

/** The address of a stored file names its id. */
export const fileIdOf = (url: unknown) => /\/file\/content\/([^/]+)\//.exec(String(url))?.[1] ?? ''

export const files: Area = (world) => {
  const store = world.use(fileStore)
  const list = (bizId: string) => store.group(bizId).map(bizFile)
  const upload: Handler = async ({ form }) => {
    const bizId = String(form?.get('bizId') ?? '')
    // FormData turns missing values into the texts undefined and null, which would otherwise
    // become a group shared by unrelated files.
    if (['', 'undefined', 'null'].includes(bizId)) return fail('文件没有归属，不能上传')
    const file = await store.addUpload(form, bizId)
    return file ? ok(bizFile(file)) : fail('没有收到文件')
  }
  return {
    'GET /file/content/:id/:name': open(({ params }) => {
      const file = store.get(params.id!)
      if (!file) return new Response('', { status: 404 })
      // A day of caching fits because the store never replaces the bytes under an id; a deleted
      // file may still come from a browser's cache for that long.
      return new Response(file.bytes, {
        headers: {
          'content-type': file.type,
          'content-security-policy': 'sandbox', // whatever has been uploaded, it runs nothing
          'cache-control': 'max-age=86400',
        },
      })
    }),

    'POST /file/uploadFileWithBiz': upload,
    'POST /file/uploadBizFile': upload,
    'POST /file/batchUploadFileByBase64': ({ body }) => {
      const photos = body as { fileBase64Str: string; bizId: string }[]
      photos.forEach((photo) => store.addDataUrl(photo.bizId, 'photo', photo.fileBase64Str))
      return ok()
    },

    'POST /file/listFile': ({ body }) => ok(list((body as { bizId: string }).bizId)),
    'POST /assistive/bizFile/queryBizFile': ({ body }) => ok(list((body as { bizId: string }).bizId)),
    'POST /file/findBizFileByBizIdList': ({ body }) =>
      ok((body as string[]).map((bizId) => ({ bizId, bizFileList: list(bizId) }))),

    'POST /file/deleteFile': ({ body }) => {
      // With both ids only the one file goes; with neither nothing does, and the answer is still
      // ok.
      const { bizFileId, bizId } = body as { bizFileId?: string; bizId?: string }
      if (bizFileId) store.remove(bizFileId)
      else if (bizId) store.removeGroup(bizId)
      return ok()
    },
    'POST /file/batchDeleteBizFile': ({ body }) => {
      ;(body as string[]).forEach(store.remove)
      return ok()
    },
    'POST /file/deleteByBizIdList': ({ body }) => {
      ;(body as string[]).forEach(store.removeGroup)
      return ok()
    },
  }
}
