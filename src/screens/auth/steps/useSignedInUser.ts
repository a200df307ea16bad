import { useCallback, useState } from 'react'
import { appInstance } from '../../../app/appInstance'
import { EventBus } from '../../../app/eventBus'
import type { UserModel } from '../../../models/people/UserModel'
import { useEntityListener } from '../../../ui/base/useEntityListener'

const readUser = (): UserModel | null => appInstance.controller?.entityManager?.user ?? null

/** The signed-in user, also after a load that brought another store. */
export function useSignedInUser(): UserModel | null {
  const [user, setUser] = useState(readUser)
  const renew = useCallback(() => setUser(readUser()), [])
  useEntityListener(EventBus, 'em:user:set', renew)
  return user
}
