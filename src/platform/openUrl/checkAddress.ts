/** The name of the error for an address that is opened nowhere. */
export const REFUSED_ADDRESS = 'RefusedAddress'

const OPENED = /^(?:https?|mailto|tel):/i

/**
 * Addresses come from texts that other people wrote: the wrong kind could run a script in a browser
 * or start any part of another app on a phone.
 */
export function checkAddress(address: string): string {
  const complete = address.startsWith('//') ? `https:${address}` : address
  if (OPENED.test(complete)) return complete
  const refusal = new Error('Only web, mail and phone addresses are opened')
  refusal.name = REFUSED_ADDRESS
  throw refusal
}
