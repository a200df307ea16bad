import { useState } from 'react'
import type { ApiResponse } from '../../../api/types'
import { appInstance } from '../../../app/appInstance'
import { useIsOpen } from '../../../ui/modals/useIsOpen'
import { type AuthFailure, NO_FAILURE, processErrors } from '../forms/AuthErrors'
import { authClient } from './authClient'
import { loadAppContent } from './loadAppContent'
import { SIGNUP_STEPS } from './SignupConstants'

interface PartnerTermsState {
  termsChecked: boolean
  processing: boolean
  failure: AuthFailure
  /** The code of what is wrong with the agreement, or null. */
  termsErrorText: string | null
}

const INITIAL: PartnerTermsState = {
  termsChecked: false,
  processing: false,
  failure: NO_FAILURE,
  termsErrorText: null,
}

export function usePartnerTerms() {
  const [state, setState] = useState(INITIAL)
  const set = (changes: Partial<PartnerTermsState>) =>
    setState((previous) => ({ ...previous, ...changes }))
  const isOpen = useIsOpen()

  /** Without a connection the old data are loaded, and with them the same step. */
  const onLoaded = () => {
    const step = appInstance.controller?.getUser()?.get('signupStep')
    if (step === SIGNUP_STEPS.PARTNER_TERMS_AGREEMENT && isOpen.current) set({ processing: false })
  }
  const onAcceptTermsResult = (response: ApiResponse) => {
    if (!isOpen.current) return
    if (response.status === 200 && response.body) loadAppContent(onLoaded)
    else set({ failure: processErrors(response), processing: false })
  }

  return {
    state,
    onToggleAcceptTerms: () => set({ termsChecked: !state.termsChecked }),
    onPressAcceptTerms() {
      if (state.processing) return
      const { termsChecked } = state
      const termsErrorText = termsChecked ? null : 'TERMS_NOT_ACCEPTED'
      set({ failure: NO_FAILURE, termsErrorText, processing: termsChecked })
      if (termsChecked) authClient().signUpAcceptPartnerTerms(onAcceptTermsResult)
    },
  }
}
