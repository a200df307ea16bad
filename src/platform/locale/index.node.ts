import { languageCode } from './languageCode'
import type { GetDeviceLocale } from './types'

let identifier: string | null = null

export const getDeviceLocale: GetDeviceLocale = () => languageCode(identifier)

/** Sets what the device of a test reports ("zh_CN", "pt-BR"), or that it reports nothing. */
export function setDeviceLocale(reported: string | null): void {
  identifier = reported
}
