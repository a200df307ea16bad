import { useCallback, useEffect, useRef } from 'react'
import type { UserModel } from '../../../models/people/UserModel'
import { useEntityListener } from '../../../ui/base/useEntityListener'
import { loadAppContent } from './loadAppContent'
import { SIGNUP_STEPS } from './SignupConstants'

/** Goes on with the sign-up once the service says that the user has confirmed their address. */
export function useEmailConfirmation(user: UserModel | null): void {
  const isLeaving = useRef(false)
  const onChangeUser = useCallback(() => {
    if (!user) return
    const isConfirmed = user.get('signupStep') !== SIGNUP_STEPS.EMAIL_CONFIRMATION
    // The load that follows changes the user too.
    if (isConfirmed && !isLeaving.current) loadAppContent()
    isLeaving.current = isConfirmed
  }, [user])
  useEntityListener(user, 'change', onChangeUser)
  // The confirmation may have come before the screen.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a user that comes later comes with a load
  useEffect(onChangeUser, [])
}
