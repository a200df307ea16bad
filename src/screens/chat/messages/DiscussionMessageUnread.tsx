import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { theme } from '../../../ui/kit/theme'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { Text } from '../../../ui/widgets/Text'

/** Stands above the first message that the user hasn't seen. */
export function DiscussionMessageUnread() {
  const { t } = useTranslation()
  return (
    <View style={styles.line}>
      <View style={[styles.rule, styles.long]} />
      <Text style={styles.text}>{t('new messages')}</Text>
      <View style={[styles.rule, styles.short]} />
    </View>
  )
}

const RED = theme.colors.problem

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.line,
    minHeight: 18,
    marginHorizontal: space.edge,
  },
  rule: { height: 1, backgroundColor: RED },
  long: { flex: 1 },
  short: { width: 20 },
  text: { ...typography.caption, color: RED },
})
