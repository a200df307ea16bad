import { isIP } from 'node:net'

/**
 * Whether a call names the service as it is called. A strange page can have a name of its own lead to this machine,
 * and would then pass for the service's; with an address it can't.
 */
export function isOwnName(called: string | undefined, host?: string): boolean {
  // Browsers always say it.
  if (called === undefined) return true
  const url = `http://${called}`
  if (!URL.canParse(url)) return false
  const { hostname } = new URL(url)
  const isAddress = isIP(hostname.replace(/^\[|\]$/g, '')) !== 0
  return isAddress || hostname === 'localhost' || hostname === host?.toLowerCase()
}
