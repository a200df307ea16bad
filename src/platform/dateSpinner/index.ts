import type { DateSpinner as Spinner } from './types'

export const DateSpinner: Spinner = null
