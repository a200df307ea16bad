import type { AppleSignIn } from './types'

export type * from './types'

/** Only Apple's own devices have it. */
export const appleSignIn: AppleSignIn | null = null
