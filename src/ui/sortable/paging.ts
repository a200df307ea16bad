import type { Paging } from './types'

export const paging: Paging = { isNative: true, list: null, held: null, page: null }
