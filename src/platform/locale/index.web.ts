import { languageCode } from './languageCode'
import type { GetDeviceLocale } from './types'

/** Only phones report a language; in a browser users choose theirs on the sign-in screens. */
export const getDeviceLocale: GetDeviceLocale = () => languageCode(null)
