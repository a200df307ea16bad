import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { Text } from '../../../ui/widgets/Text'

const RED = '#cb5b66'

/** Everything above it has happened since the user looked last. */
export function UnseenMarker() {
  const { t } = useTranslation()
  return (
    <View style={styles.row}>
      <View style={styles.rule} />
      <Text style={[typography.caption, styles.text]}>{t('Unseen history')}</Text>
      <View style={styles.rule} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.part, paddingVertical: space.part },
  rule: { flex: 1, height: 1, backgroundColor: RED },
  text: { color: RED },
})
