import { useEffect, useRef, useState } from 'react'
import type { ApiResponse } from '../../../api/types'
import type { RouteParams } from '../../../app/routes/routeParams'
import { useIsOpen } from '../../../ui/modals/useIsOpen'
import { type AuthFailure, NO_FAILURE, processErrors } from '../forms/AuthErrors'
import { authClient } from './authClient'
import { finishSignIn } from './finishSignIn'
import { growNextLayout } from './growNextLayout'
import { readSignIn } from './readSignIn'

const NOTE_DURATION = 5000

interface TwoFactorState {
  token: string
  errors: { tokenErrorText: string | null }
  failure: AuthFailure
  /** Recovery codes help who has lost their device. */
  showRecoveryLogin: boolean
  loggingIn: boolean
  /** The user's data are awaited. */
  isSignedIn: boolean
  resendingCode: boolean
  resentCode: boolean
  /** A refused code is to be corrected. */
  isTokenNext: boolean
}

const NO_ERRORS = { tokenErrorText: null }
const CLEARED = { token: '', errors: NO_ERRORS, failure: NO_FAILURE, isTokenNext: false }

const INITIAL: TwoFactorState = {
  ...CLEARED,
  showRecoveryLogin: false,
  loggingIn: false,
  isSignedIn: false,
  resendingCode: false,
  resentCode: false,
}

/** Everything that happens on the screen for the second factor. */
export function useTwoFactorAuth({ email, password }: RouteParams['TwoFactorAuth']) {
  const [state, setState] = useState(INITIAL)
  const set = (changes: Partial<TwoFactorState>) =>
    setState((previous) => ({ ...previous, ...changes }))
  const isOpen = useIsOpen()
  const noteTimer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(noteTimer.current), [])

  // A sign-in by another service's account has neither; the service then only gets the code.
  const credentials = { email, password }

  const onLoginResult = (response: ApiResponse) => {
    if (!isOpen.current) return
    const answer = readSignIn(response)
    if (answer.kind === 'signedIn') {
      set({ isSignedIn: true })
      finishSignIn(answer.authToken)
    } else set({ loggingIn: false, failure: processErrors(response), isTokenNext: true })
  }

  const onResendResult = (response: ApiResponse) => {
    if (!isOpen.current) return
    if (response.status !== 204) {
      set({ resendingCode: false, failure: processErrors(response) })
      return
    }
    set({ resendingCode: false, resentCode: true })
    clearTimeout(noteTimer.current)
    noteTimer.current = setTimeout(() => set({ resentCode: false }), NOTE_DURATION)
  }

  return {
    state,
    onChangeToken: (token: string) => set({ token }),
    onPressLogin() {
      const { token, loggingIn, showRecoveryLogin } = state
      if (loggingIn) return
      const missing = showRecoveryLogin ? 'CODE_MISSING' : 'TOKEN_MISSING'
      set({
        failure: NO_FAILURE,
        errors: { tokenErrorText: token ? null : missing },
        loggingIn: token !== '',
      })
      if (!token) return
      const auth = authClient()
      if (showRecoveryLogin) {
        auth.twoFactorAuthRecovery({ ...credentials, code: token }, onLoginResult)
      } else auth.twoFactorAuth({ ...credentials, token }, onLoginResult)
    },
    onPressResendCode() {
      if (state.resendingCode) return
      set({ resendingCode: true, resentCode: false, failure: NO_FAILURE })
      authClient().resendTwoFactorAuthCode(credentials, onResendResult)
    },
    onPressShowRecoveryLogin() {
      growNextLayout(250)
      set({ ...CLEARED, showRecoveryLogin: true })
    },
    onPressHideRecoveryLogin() {
      growNextLayout(200)
      set({ ...CLEARED, showRecoveryLogin: false })
    },
  }
}
