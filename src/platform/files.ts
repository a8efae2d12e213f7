import { saveToAlbum } from './album'
import { chooseFiles } from './chooser'
import { notice } from './feedback'

/** The file as a data URL, for endpoints that take photos and recordings as text. */
export function readDataUrl(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })
}

/** What follows the last point of a file's name, in small letters: "pdf". A name without one gives itself. */
export const endingOf = (name: string) => name.slice(name.lastIndexOf('.') + 1).toLowerCase()

/**
 * A file of the phone with one of these endings (["mp3", "m4a"]); undefined when the user takes none. Some phones offer
 * other files too: the user reads that they do not fit.
 */
export async function pickFile(endings: readonly string[]): Promise<File | undefined> {
  const [file] = await chooseFiles({ accept: endings.map((ending) => `.${ending}`).join(',') })
  if (!file || endings.includes(endingOf(file.name))) return file
  void notice(`只能选择 ${endings.join('、')} 文件`)
  return undefined
}

/** Opens a stored document: a browser shows few kinds by itself, so it is saved, and the phone offers to open it. */
export async function openDocument(address: string, name: string): Promise<void> {
  try {
    const answer = await fetch(address)
    if (!answer.ok) throw new Error(`${answer.status}`)
    saveToAlbum(new File([await answer.blob()], name))
  } catch (error) {
    console.warn('document:', error)
    void notice('打开文档失败')
  }
}
