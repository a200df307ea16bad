import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { UserModel } from '../../models/people/UserModel'
import { CircleIconButton } from '../buttons/CircleIconButton'
import { useTheme } from '../kit/useTheme'
import { type Membership, useMemberRights } from './membership'

interface RemoveButtonProps {
  user: UserModel
  onRemove?: (user: UserModel) => void
  disabled?: boolean
}

/** Takes somebody off a list. */
export function RemoveButton({ user, onRemove, disabled }: RemoveButtonProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <CircleIconButton
      label={t('Remove {{name}}', { name: user.get('fullname') })}
      iconName="close"
      iconColor={colors.outline}
      disabled={disabled}
      onPress={() => onRemove?.(user)}
    />
  )
}

interface RemoveMemberButtonProps extends Omit<RemoveButtonProps, 'disabled'> {
  membership: Membership
  /** A line that parts it from what stands before it. */
  hasLine?: boolean
}

/** Takes a member out of a task board or mind map. */
export function RemoveMemberButton({ membership, hasLine, ...button }: RemoveMemberButtonProps) {
  const { colors } = useTheme()
  const { mayRemove } = useMemberRights(membership, button.user)
  return (
    <View style={styles.row}>
      {hasLine && <View style={[styles.line, { backgroundColor: colors.line }]} />}
      <RemoveButton {...button} disabled={!mayRemove} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  line: { width: 1, height: 24 },
})
