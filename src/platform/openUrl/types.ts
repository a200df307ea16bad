/**
 * Leaves the app for a web page, a new mail or a phone call. Rejects any other address, and when the
 * device can't open it. Addresses may hold secrets, so the error never does hold the address.
 */
export type OpenUrl = (address: string) => Promise<void>
