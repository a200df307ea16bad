import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { DocumentMember } from '../../../models/documents/documentAttributes'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { Avatar } from '../../../ui/avatar/Avatar'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { CircleButton } from '../../../ui/buttons/CircleButton'
import { DetailsRow } from '../../../ui/documents/details/DetailsRow'
import { DetailsSection } from '../../../ui/documents/details/DetailsSection'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { useOpenWhile } from '../../../ui/kit/layers/useOpenWhile'
import { space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'
import { addDocumentMembers } from '../../../ui/people/addDocumentMembers'
import { type NewMembersDialog, NewMembersModal } from '../../../ui/people/NewMembersModal'
import { useContactIds } from '../../../ui/people/useContactIds'
import { hasWhiteboardRight, mayEditWhiteboard } from '../../../ui/rights/whiteboardRights'
import type { SectionProps } from './sectionProps'

export function WhiteboardMembers(section: SectionProps) {
  const { t } = useTranslation()
  return (
    <DetailsSection icon="users">
      <DetailsRow label={t('Whiteboard Members')} isHeading />
      <MembersAvatars {...section} />
    </DetailsSection>
  )
}

/** Everybody who has an account; a press tells more of them. The last button adds people. */
function MembersAvatars({ board, navigation }: SectionProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const users = entityManager.getCollection('USER')
  useForceRender(users, 'add remove')
  const contactIds = useContactIds()
  const mayAdd = hasWhiteboardRight(board, RIGHT)
  const [isAdding, setIsAdding] = useOpenWhile(mayAdd)

  const title = t("You don't have permission to add members to this Whiteboard.")
  const add = () => {
    const surroundings = { entityManager, navigation, t }
    if (mayEditWhiteboard(board, RIGHT, surroundings, { title, message: '' })) setIsAdding(true)
  }
  const open = ({ _id: memberId }: DocumentMember) =>
    navigation.navigate({
      routeName: 'WhiteboardMember',
      key: `WhiteboardMember-${memberId}`,
      params: { memberId, whiteboardId: board.id },
    })
  return (
    <View style={styles.avatars}>
      {board.getMembers().map((member) => {
        const user = users.get(member.userId)
        return (
          user && (
            <CircleButton
              key={member._id}
              label={user.getDisplayName()}
              onPress={() => open(member)}
              style={styles.circle}
            >
              <Avatar user={user} diameter={DIAMETER} />
            </CircleButton>
          )
        )
      })}
      <CircleButton
        label={t('Add Members')}
        onPress={add}
        style={[styles.circle, styles.add, { borderColor: colors.primary }]}
      >
        <WrapperIcon name="add" size={24} color={colors.primary} />
      </CircleButton>
      {mayAdd && (
        <WhiteboardMembersModal
          board={board}
          isVisible={isAdding}
          onCloseModal={() => setIsAdding(false)}
          hasContacts={contactIds.length > 0}
          selectableUserIds={contactIds}
        />
      )}
    </View>
  )
}

const DIAMETER = 50

const RIGHT = 'update/members/add'

interface WhiteboardMembersModalProps extends NewMembersDialog {
  board: ProjectBoardModel
}

/** Adds people to a whiteboard. */
function WhiteboardMembersModal({ board, ...dialog }: WhiteboardMembersModalProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <NewMembersModal
      {...dialog}
      document={board}
      viewType="ADD_MEMBERS_TO_PROJECT_BOARD"
      refusal={t("You don't have permission to add members to this Whiteboard.")}
      onAdd={(members) => addDocumentMembers(board, members, entityManager)}
    />
  )
}

const styles = StyleSheet.create({
  avatars: { flexDirection: 'row', flexWrap: 'wrap', gap: 20, paddingVertical: space.part },
  circle: { width: DIAMETER, height: DIAMETER, borderRadius: DIAMETER / 2 },
  add: { borderWidth: 2 },
})
