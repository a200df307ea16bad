import { useLayoutEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { Button } from '../../../ui/kit/Button'
import { skipDoublePress } from '../../../ui/kit/press/skipDoublePress'
import { theme } from '../../../ui/kit/theme'
import { typography } from '../../../ui/kit/typography'

/** Tells that the field holds a message that was sent already. */
export function EditBar({ onPressCancel }: { onPressCancel: () => void }) {
  const { t } = useTranslation()
  // With it the draft comes back, which a second press on "SAVE" would send.
  useLayoutEffect(() => skipDoublePress, [])
  return (
    <View style={styles.bar}>
      <Text style={[typography.body2, styles.text]}>{t('Editing Message')}</Text>
      <Button label={t('Cancel')} onPress={onPressCancel} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, color: theme.colors.quiet },
})
