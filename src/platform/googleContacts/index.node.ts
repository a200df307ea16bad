import type { GoogleContacts } from './types'

export type * from './types'

type Answer = () => Promise<string | null>

let answer: Answer | null = null

/** What a test's user answers from now on; without one, Google can't be asked. */
export function useGoogleAnswer(given: Answer | null): void {
  answer = given
}

export const googleContacts: GoogleContacts = {
  isAvailable: () => answer !== null,
  authorize: async () => answer?.() ?? null,
}
