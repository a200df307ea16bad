import type { UserModel } from '../../models/people/UserModel'
import { useEntity } from './useEntity'

/** Somebody whom the device may hold, now or later. */
export const useUser = (id: string | null | undefined): UserModel | undefined =>
  useEntity('USER', id)
