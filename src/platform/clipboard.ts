/** Rejects where the phone refuses: at addresses without https it has no clipboard to offer. */
export async function copyText(text: string): Promise<void> {
  await navigator.clipboard.writeText(text)
}
