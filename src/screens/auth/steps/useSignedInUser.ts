import { useMemo } from 'react'
import { appInstance } from '../../../app/appInstance'
import type { UserModel } from '../../../models/people/UserModel'
import { useLoadCount } from '../../../ui/base/useLoadCount'

const readUser = (): UserModel | null => appInstance.controller?.entityManager?.user ?? null

/** The signed-in user. During a load, whose store has nobody yet, it is still the one before. */
export function useSignedInUser(): UserModel | null {
  const loads = useLoadCount()
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a load brings another one
  return useMemo(readUser, [loads])
}
