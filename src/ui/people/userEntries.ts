import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import { listContactIds } from '../../models/people/contacts'
import type { UserModel } from '../../models/people/UserModel'

/** What can be chosen instead of a person. */
export const specialSelectors = {
  ASSIGNED_ANYBODY: 'ASSIGNED_ANYBODY',
  ASSIGNED_NOBODY: 'ASSIGNED_NOBODY',
} as const

export interface UserEntry {
  /** A user's id, or one of `specialSelectors`. */
  id: string
  label: string
  showAvatar: boolean
  userModel?: UserModel
}

/** The user comes first, then the contacts by name. */
export function listUserEntries(
  t: Translate,
  showSpecialSelectors: boolean,
  entityManager: EntityManager,
): UserEntry[] {
  const { ASSIGNED_ANYBODY, ASSIGNED_NOBODY } = specialSelectors
  const { user } = entityManager
  const contacts = entityManager
    .getCollection('USER')
    .getByIds(listContactIds(user))
    .orderByFullname()
  return [
    ...(showSpecialSelectors
      ? [
          { id: ASSIGNED_ANYBODY, label: t('Anybody'), showAvatar: false },
          { id: ASSIGNED_NOBODY, label: t('Unassigned'), showAvatar: false },
        ]
      : []),
    ...(user ? [toOwnEntry(user, t)] : []),
    ...contacts.map((contact) => toUserEntry(contact)),
  ]
}

export const toUserEntry = (
  userModel: UserModel,
  label = userModel.getDisplayName(),
): UserEntry => ({
  id: userModel.id,
  label,
  showAvatar: true,
  userModel,
})

export const toOwnEntry = (user: UserModel, t: Translate): UserEntry =>
  toUserEntry(user, t('{{name}} (Me)', { name: user.getDisplayName() }))
