import { memo, type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { PaperModel } from '../../models/maps/PaperModel'
import type { UserModel } from '../../models/people/UserModel'
import { Avatar } from '../avatar/Avatar'
import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'
import { useForceRender } from '../base/useForceRender'
import { rowStyles } from '../kit/rowStyles'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import { MemberControls } from './MemberControls'
import { RemoveButton } from './RemoveButton'
import { TickRow } from './TickRow'

export type UserCardType = 'STATIC' | 'PICKER' | 'ASSIGNMENT' | 'PROJECT' | 'PAPER'

export interface UserCardProps {
  userId?: string
  /** Wins over `userId`. */
  user?: UserModel
  cardType?: UserCardType
  style?: StyleProp<ViewStyle>
  /** Where the user is a member: gives the group at first, and the rights to change it. */
  project?: ProjectModel | null
  paper?: PaperModel | null
  showProjectPermissions?: boolean
  showPaperPermissions?: boolean
  /** Stands behind the name. */
  extraDetailsContent?: ReactNode
  removeButtonPosition?: 'left' | 'right'
  canRemove?: boolean
  /** Whether a "PICKER" card starts ticked. */
  isSelected?: boolean
  onSelect?: (user: UserModel) => void
  onRemove?: (user: UserModel) => void
  onChangeMemberPermissionGroup?: (user: UserModel, permissionGroup: string) => void
}

/** One person in a row, with what can be done to them there. */
export const UserCard = memo(function UserCard({ userId, user: given, ...card }: UserCardProps) {
  const user = useShownUser(given, userId)
  return user ? <ShownCard key={user.id} {...card} user={user} /> : null
})

/** Nobody while the store lacks the user. Who was only invited by address never is in the store. */
function useShownUser(given: UserModel | undefined, userId = given?.id): UserModel | undefined {
  const users = useEntityManager().getCollection('USER')
  const [isStored] = useState(() => !given || users.get(given.id) !== undefined)
  return useEntityValue(users, 'add remove', () =>
    isStored ? users.get(given?.id ?? userId) : given,
  )
}

type ShownCardProps = Omit<UserCardProps, 'userId' | 'user'> & { user: UserModel }

function ShownCard({ user, cardType = 'STATIC', style, ...card }: ShownCardProps) {
  useForceRender(user, 'change:fullname')
  const row = [rowStyles.row, styles.row, style]
  const person = <Person user={user}>{card.extraDetailsContent}</Person>
  if (cardType === 'PICKER') {
    const { isSelected = false, onSelect } = card
    return (
      <TickRow user={user} isSelected={isSelected} onSelect={onSelect} style={row}>
        {person}
      </TickRow>
    )
  }
  const isRemovedAtStart = cardType === 'ASSIGNMENT' && card.removeButtonPosition !== 'right'
  const controls = <Controls user={user} cardType={cardType} {...card} />
  return (
    <View style={row}>
      {isRemovedAtStart && controls}
      {person}
      {!isRemovedAtStart && controls}
    </View>
  )
}

function Person({ user, children }: { user: UserModel; children?: ReactNode }) {
  const { colors } = useTheme()
  return (
    <>
      <View aria-hidden>
        <Avatar user={user} />
      </View>
      <View style={styles.texts}>
        <Text
          numberOfLines={1}
          style={[typography.body1, styles.name, { color: colors.onSurface }]}
        >
          {user.get('fullname')}
        </Text>
        {children}
      </View>
    </>
  )
}

function Controls({ user, cardType, canRemove = true, onRemove, ...card }: ShownCardProps) {
  if (cardType === 'ASSIGNMENT') {
    return <RemoveButton user={user} onRemove={onRemove} disabled={!canRemove} />
  }
  if (cardType !== 'PROJECT' && cardType !== 'PAPER') return null
  const isProject = cardType === 'PROJECT'
  return (
    <MemberControls
      user={user}
      kind={cardType}
      document={isProject ? card.project : card.paper}
      showPermissions={isProject ? card.showProjectPermissions : card.showPaperPermissions}
      onChangeGroup={card.onChangeMemberPermissionGroup}
      onRemove={onRemove}
    />
  )
}

const styles = StyleSheet.create({
  row: { gap: 12, minHeight: 56 },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
})
