import { config } from '@/config'

interface Applicant {
  token: string
  frontPhoto?: string
  backPhoto?: string
}

function backOffice({ baseUrl, backOfficeBaseUrl: { acceptance, production, other } } = config) {
  if (baseUrl.includes('uat')) return acceptance
  return baseUrl.includes('prod') ? production : other
}

/** The certification page of the back office that belongs to this back end. It reads `returnUrl` as it stands. */
export function certificationUrl(
  { token, frontPhoto = '', backPhoto = '' }: Applicant,
  settings = config,
): string {
  const page = `${backOffice(settings)}/darnex-certification/`
  const photos = `&frontPhoto=${encodeURIComponent(frontPhoto)}&backPhoto=${encodeURIComponent(backPhoto)}`
  return `${page}?token=${encodeURIComponent(token)}${photos}&returnUrl=${page}?isCertified=true`
}
