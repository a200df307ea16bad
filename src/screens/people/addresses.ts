/** As the service stores it. */
export const normaliseAddress = (text: string | null | undefined): string =>
  text?.trim().toLowerCase() ?? ''

/** The whole of a text, so that two addresses in it don't become one. */
const ADDRESS = /^[^@\s]+@[^@\s]+\.[^@\s]{2,}$/

export const isAddress = (text: string): boolean => ADDRESS.test(text.trim())
