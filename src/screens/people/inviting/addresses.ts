import { trimAddress } from '../../../ui/people/trimAddress'

/** Stands before an address in brackets. Of somebody without a name, it is the address once more. */
const NAME = /^([^<@]*|\s*("[^"]*"|[^\s<,;]+)\s*)</

/** Without what mail programs put around an address that is copied from a list, such as its owner's name. */
export const cutAddress = (text: string): string => trimAddress(text.replace(NAME, ''))

/** As the service stores it. */
export const normaliseAddress = (text: string | null | undefined): string =>
  cutAddress(text ?? '').toLowerCase()

/** The whole of a text, so that two addresses in it don't become one. */
const ADDRESS = /^[^@\s]+@[^@\s]+\.[^@\s]{2,}$/

export const isAddress = (text: string): boolean => ADDRESS.test(cutAddress(text))
