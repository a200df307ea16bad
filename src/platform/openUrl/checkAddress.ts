const OPENED = /^(?:https?|mailto|tel):/i

/**
 * Addresses come from texts that other people wrote: the wrong kind could run a script in a browser
 * or start any part of another app on a phone.
 */
export function checkAddress(address: string): string {
  const complete = address.startsWith('//') ? `https:${address}` : address
  if (!OPENED.test(complete)) throw new Error('Only web, mail and phone addresses are opened')
  return complete
}
