import type { ReactElement } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { EntityManager } from '../../../entities/EntityManager'
import type { Translate } from '../../../i18n/lookup'
import { withTranslation } from '../../../i18n/useTranslation'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { listContactIds } from '../../../models/people/contacts'
import { compose } from '../../../ui/base/compose'
import { PersonPicker, type UserPickerProps } from '../../../ui/people/UserPicker'
import { toOwnEntry, toUserEntry, type UserEntry } from '../../../ui/people/userEntries'
import { pickerStyles } from '../../../ui/pickers/pickerStyles'
import { NO_FILTER } from './ProjectFeed'

interface MemberPickerProps extends UserPickerProps {
  project: ProjectModel
}

class BoardPersonPicker extends PersonPicker<MemberPickerProps> {
  override getPickerListItems(): readonly UserEntry[] {
    const { t, project, showSpecialSelectors = true } = this.props
    if (!this.entityManager) return []
    return listMemberEntries(project, t, showSpecialSelectors, this.entityManager)
  }

  override renderPickerListItem(entry: { item: UserEntry }): ReactElement {
    if (!isHeader(entry.item)) return super.renderPickerListItem(entry)
    return (
      <View style={styles.header}>
        <Text style={[pickerStyles.itemLabel, styles.label]}>{entry.item.label}</Text>
      </View>
    )
  }
}

/** Chooses whose doings a board's history shows. */
export const MemberPicker = compose<MemberPickerProps>(withTranslation)(BoardPersonPicker)

const MEMBERS_HEADER = 'members-header'
const CONTACTS_HEADER = 'contacts-header'

/** Headings stand among the people, and can't be chosen. */
const isHeader = ({ id }: UserEntry): boolean => id === MEMBERS_HEADER || id === CONTACTS_HEADER

/** The user, the others on the board as they stand there, then the other contacts by name. */
function listMemberEntries(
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

const styles = StyleSheet.create({
  header: { justifyContent: 'flex-end', minHeight: 44, padding: 8 },
  label: { fontSize: 15, fontWeight: 'bold' },
})
