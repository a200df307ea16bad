import type { ApiResponse } from '../../api/types'

export type Provider = 'google' | 'facebook' | 'microsoft'

/** The screen that a sign-in with another service's account runs for. */
export interface ProviderHost {
  /** Answers that come after the screen has closed are dropped. */
  isClosed: () => boolean
  /** Ends the busy view after a failure or a cancel, before any answer of ours. */
  onEnd: () => void
  /** What our service says to the provider's token. */
  onAnswer: (response: ApiResponse) => void
}

export function logInWith(_provider: Provider, host: ProviderHost): void {
  host.onEnd()
}

export function signUpWith(
  _provider: Provider,
  _options: { marketingEmails: boolean },
  host: ProviderHost,
): void {
  host.onEnd()
}
