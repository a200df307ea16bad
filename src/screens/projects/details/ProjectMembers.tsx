import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { UserModel } from '../../../models/people/UserModel'
import { hasBoardRight, mayEditBoard } from '../../../ui/base/boardRights'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { Button } from '../../../ui/kit/Button'
import { space } from '../../../ui/kit/tokens'
import { ProjectMembersModal } from '../../../ui/people/ProjectMembersModal'
import { UserCard } from '../../../ui/people/UserCard'
import { DetailsRow } from './DetailsRow'
import { DetailsSection, type SectionProps } from './DetailsSection'
import { removeBoardMember } from './removeBoardMember'

/** Who works on the board, and what each of them may do. */
export function ProjectMembers({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const surroundings = { entityManager, navigation, t }
  const [visibleModal, setVisibleModal] = useState<'add-members' | null>(null)
  const contactIds = useContactIds()
  const mayAdd = hasBoardRight(project, 'update/members/add')
  // Given back later, the right alone doesn't open the dialog again.
  if (!mayAdd && visibleModal) setVisibleModal(null)

  const add = () => {
    if (mayEditBoard(project, 'update/members/add', surroundings)) setVisibleModal('add-members')
  }
  const changeGroup = ({ id }: UserModel, permissionGroup: string) => {
    if (permissionGroup === (project.getUserPermission(id) ?? 'DEFAULT')) return
    const right = 'update/members/update/permissionGroup'
    const message = t(
      "You don't have permission to change this Task Board member's permission level.",
    )
    if (!mayEditBoard(project, right, surroundings, { message })) return
    project.updateMemberPermissionGroup(entityManager, id, permissionGroup)
  }
  return (
    <>
      <DetailsSection icon="users">
        <DetailsRow label={t('Members')} isHeading>
          {!project.get('parentBoardId') && <Button label={t('ADD')} onPress={add} />}
        </DetailsRow>
      </DetailsSection>
      <View style={styles.members}>
        {project
          .getSortedMemberUserIds()
          .map(
            (userId) =>
              userId && (
                <UserCard
                  key={userId}
                  userId={userId}
                  cardType="PROJECT"
                  project={project}
                  showProjectPermissions
                  onChangeMemberPermissionGroup={changeGroup}
                  onRemove={(user) => removeBoardMember(project, user, surroundings)}
                />
              ),
          )}
      </View>
      {mayAdd && (
        <ProjectMembersModal
          project={project}
          isVisible={visibleModal === 'add-members'}
          onCloseModal={() => setVisibleModal(null)}
          hasContacts={contactIds.length > 0}
          selectableUserIds={contactIds}
        />
      )}
    </>
  )
}

/** Whom the user could add: the dialog itself leaves out who is there already. */
function useContactIds(): readonly string[] {
  const { user } = useEntityManager()
  const contacts = useEntityValue(user, 'change:contacts', () => user?.get('contacts'))
  // biome-ignore lint/correctness/useExhaustiveDependencies: the user's answer follows from them
  return useMemo(
    () => user?.getCurrentOrInvitedContacts().map(({ userId }) => userId) ?? [],
    [user, contacts],
  )
}

const styles = StyleSheet.create({ members: { marginTop: -space.part, paddingBottom: space.part } })
