/** A browser reaches no album: the file is saved among the phone's downloads, which its album shows as well. */
export function saveToAlbum(file: File): void {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = file.name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}
