import type { FirstPicture } from './types'

/** Phones show a picture of their own. */
export const firstPicture: FirstPicture = { keepDownTo: () => () => {}, forget() {} }
