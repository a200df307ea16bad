import { StyleSheet, Text, View } from 'react-native'
import { named, Trans } from '../../i18n/Trans'
import { useTranslation } from '../../i18n/useTranslation'
import { Avatar } from '../avatar/Avatar'
import { useForceRender } from '../base/useForceRender'
import { useUser } from '../base/useUser'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'

/** Says who has the notes open for editing. */
export function UserIdEditing({ userIdEditing }: { userIdEditing: string }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const user = useUser(userIdEditing)
  useForceRender(user)
  const userName = user?.getDisplayName() || t('Unknown')
  return (
    <View role="status" style={[styles.row, { borderTopColor: colors.line }]}>
      <Avatar key={user?.id} user={user} />
      <Text style={[typography.body2, styles.text, { color: colors.onSurface }]}>
        <Trans>
          <Text>
            <Text style={styles.name}>{named({ userName })}</Text> is editing
          </Text>
        </Trans>
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.part,
    padding: space.inside,
    borderTopWidth: 1,
  },
  text: { flexShrink: 1 },
  name: { fontWeight: 'bold' },
})
