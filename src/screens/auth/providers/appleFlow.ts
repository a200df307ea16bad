import type { ApiResponse } from '../../../api/types'
import { i18n } from '../../../i18n/i18n'
import { warn } from '../../../log'
import type { AppleCredential, AppleSignIn } from '../../../platform/appleSignIn'
import { secureStore } from '../../../platform/secureStore'
import { authClient } from '../steps/authClient'
import { showProviderAlert } from './showProviderAlert'

const LOGIN_FAILED = 'Error logging in with Apple'
const SIGN_UP_FAILED = 'Error signing up with Apple'

export interface AppleFlowOptions {
  type: 'login' | 'sign-up'
  /** What our service says. */
  onAuthResponse: (response: ApiResponse) => void
  /** The flow ended without an answer to pass on. */
  onError: () => void
}

/** Apple tells who the user is only once, so this decides what is asked for, not the screen. */
export async function continueWithApple(
  apple: Pick<AppleSignIn, 'authorize'>,
  options: AppleFlowOptions,
): Promise<void> {
  try {
    const credential = await apple.authorize()
    if (credential.email) await signUp(credential, credential.email, options)
    else logIn(credential, options)
  } catch (error) {
    warn('Sign-in: apple gave no account', error)
    showProviderAlert(options.type === 'login' ? LOGIN_FAILED : SIGN_UP_FAILED)
    options.onError()
  }
}

function logIn({ authorizationCode }: AppleCredential, { onAuthResponse }: AppleFlowOptions): void {
  authClient().appleSignin({ access_token: authorizationCode ?? '' }, (response) => {
    if (response.status === 401) {
      showProviderAlert(
        LOGIN_FAILED,
        "Please check your 'Apps using Apple ID' list in Settings, remove Tovra if necessary and try again.",
      )
    }
    onAuthResponse(response)
  })
}

async function signUp(
  { givenName, familyName, authorizationCode, user }: AppleCredential,
  email: string,
  { onAuthResponse, onError }: AppleFlowOptions,
): Promise<void> {
  const fullname = `${givenName ?? ''} ${familyName ?? ''}`
  if (user) await secureStore.setPassword(user, fullname, email)
  const account = {
    access_token: authorizationCode ?? '',
    email,
    fullname,
    marketingEmails: true,
    language: i18n.language,
  }
  authClient().appleSignup(account, (response) => {
    if (response.status !== 422) {
      onAuthResponse(response)
      return
    }
    showProviderAlert(SIGN_UP_FAILED, 'A Tovra account is already linked to that Apple ID.')
    onError()
  })
}
