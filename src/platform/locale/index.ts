import { getLocales } from 'expo-localization'
import { languageCode } from './languageCode'
import type { GetDeviceLocale } from './types'

export const getDeviceLocale: GetDeviceLocale = () => languageCode(getLocales()[0]?.languageTag)
