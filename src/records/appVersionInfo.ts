/** The newest version. The numbered addresses belong to the editions "vuq", "tosk", "brel" and "orvt", in this order. */
export interface AppVersionInfo {
  androidVersion: string
  /** Release notes, one a line. */
  androidContent: string
  showPrompt: boolean
  /** The update cannot be declined. */
  androidForceUpdate: boolean
  /** Package of an update within the running version. */
  hostUrl: string
  hostUrl2: string
  hostUrl3: string
  hostUrl4: string
  /** Full installation package. */
  androidDownloadUrl: string
  androidDownloadUrl2: string
  androidDownloadUrl3: string
  androidDownloadUrl4: string
}
