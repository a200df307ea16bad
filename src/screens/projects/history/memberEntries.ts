import type { EntityManager } from '../../../entities/EntityManager'
import type { Translate } from '../../../i18n/lookup'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { listContactIds } from '../../../models/people/contacts'
import { toOwnEntry, toUserEntry, type UserEntry } from '../../../ui/people/userEntries'
import { NO_FILTER } from './ProjectFeed'

const MEMBERS_HEADER = 'members-header'
const CONTACTS_HEADER = 'contacts-header'

/** Headings stand among the people, and can't be chosen. */
export const isHeader = ({ id }: UserEntry): boolean =>
  id === MEMBERS_HEADER || id === CONTACTS_HEADER

/** The user, the others on the board as they stand there, then the other contacts by name. */
export function listMemberEntries(
  project: ProjectModel,
  t: Translate,
  showSpecialSelectors: boolean,
  entityManager: EntityManager,
): UserEntry[] {
  const { user } = entityManager
  const users = entityManager.getCollection('USER')
  const memberIds = new Set(project.getMemberUserIds())
  const members = [...memberIds].flatMap((id) => (id === user?.id ? [] : (users.get(id) ?? [])))
  const contactIds = listContactIds(user).filter((id) => !memberIds.has(id))
  const contacts = users.getByIds(contactIds).orderByFullname()
  const plain = (id: string, label: string): UserEntry => ({ id, label, showAvatar: false })
  return [
    ...(showSpecialSelectors ? [plain(NO_FILTER.userId, t('Anybody'))] : []),
    plain(MEMBERS_HEADER, t('Members')),
    ...(user ? [toOwnEntry(user, t)] : []),
    ...members.map((member) => toUserEntry(member)),
    plain(CONTACTS_HEADER, t('Contacts')),
    ...contacts.map((contact) => toUserEntry(contact)),
  ]
}
