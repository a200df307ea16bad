import { memo, type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { PaperModel } from '../../models/maps/PaperModel'
import type { UserModel } from '../../models/people/UserModel'
import { Avatar } from '../avatar/Avatar'
import { withBoundary } from '../base/Boundary'
import { useEntity } from '../base/useEntity'
import { useForceRender } from '../base/useForceRender'
import { rowStyles } from '../kit/rowStyles'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import { brokenRow } from '../lists/brokenRow'
import { PermissionPicker } from './PermissionPicker'
import { RemoveButton, RemoveMemberButton } from './RemoveButton'
import { TickRow } from './TickRow'

type UserCardType = 'STATIC' | 'PICKER' | 'ASSIGNMENT' | 'PROJECT' | 'PAPER'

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
  /** The group at first of somebody who is chosen for what is still being made. */
  permissionGroup?: string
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
export const UserCard = memo(
  withBoundary('user', PlainUserCard, ({ user, userId }) => user ?? userId, brokenRow),
)

function PlainUserCard({ userId, user: given, ...card }: UserCardProps) {
  const user = useShownUser(given, userId)
  return user ? <ShownCard key={user.id} {...card} user={user} /> : null
}

/** Nobody while the store lacks the user. Who was only invited by address never is in the store. */
function useShownUser(given: UserModel | undefined, userId?: string): UserModel | undefined {
  const held = useEntity('USER', given?.id ?? userId)
  const [isStored] = useState(!given || held !== undefined)
  return isStored ? held : given
}

type ShownCardProps = Omit<UserCardProps, 'userId' | 'user'> & { user: UserModel }

function ShownCard(props: ShownCardProps) {
  const { user, cardType = 'STATIC', style, canRemove = true, onRemove } = props
  useForceRender(user, 'change:fullname')
  const row = [rowStyles.row, styles.row, style]
  if (cardType === 'PICKER') {
    const { isSelected = false, onSelect } = props
    return (
      <TickRow user={user} isSelected={isSelected} onSelect={onSelect} style={row}>
        <Person {...props} />
      </TickRow>
    )
  }
  if (cardType === 'PROJECT' || cardType === 'PAPER') {
    return (
      <View style={row}>
        <Member {...props} cardType={cardType} />
      </View>
    )
  }
  const removeButton = cardType === 'ASSIGNMENT' && (
    <RemoveButton user={user} onRemove={onRemove} disabled={!canRemove} />
  )
  const isAtEnd = props.removeButtonPosition === 'right'
  return (
    <View style={row}>
      {!isAtEnd && removeButton}
      <Person {...props} />
      {isAtEnd && removeButton}
    </View>
  )
}

function Member(props: ShownCardProps & { cardType: 'PROJECT' | 'PAPER' }) {
  const { user, cardType, onRemove, onChangeMemberPermissionGroup } = props
  const isProject = cardType === 'PROJECT'
  const membership = { kind: cardType, document: isProject ? props.project : props.paper }
  const hasPicker = isProject ? props.showProjectPermissions : props.showPaperPermissions
  return (
    <>
      <Person {...props}>
        {hasPicker && (
          <View style={styles.picker}>
            <PermissionPicker
              user={user}
              membership={membership}
              firstGroup={props.permissionGroup}
              onChange={onChangeMemberPermissionGroup}
            />
          </View>
        )}
      </Person>
      <RemoveMemberButton
        user={user}
        membership={membership}
        hasLine={hasPicker}
        onRemove={onRemove}
      />
    </>
  )
}

interface PersonProps extends Pick<ShownCardProps, 'user' | 'extraDetailsContent'> {
  /** Stands beside the name, or under it where there is no room. */
  children?: ReactNode
}

function Person({ user, extraDetailsContent, children }: PersonProps) {
  const { colors } = useTheme()
  return (
    <>
      <View aria-hidden>
        <Avatar user={user} diameter={40} />
      </View>
      <View style={styles.details}>
        <View style={styles.texts}>
          <Text
            numberOfLines={2}
            style={[typography.body1, styles.name, { color: colors.onSurface }]}
          >
            {user.get('fullname')}
          </Text>
          {extraDetailsContent}
        </View>
        {children}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  row: { gap: 12, minHeight: 56 },
  details: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  // Beside the name, what stands there gets no more than it needs.
  texts: { flexGrow: 1000, flexBasis: 160, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
  // On a line of its own it has room for the longest names of groups.
  picker: { flexGrow: 1, flexShrink: 1, flexBasis: 176, maxWidth: 240 },
})
