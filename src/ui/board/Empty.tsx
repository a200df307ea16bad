import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { Text } from '../widgets/Text'

/** Fills a column without rows. */
export function Empty() {
  const { t } = useTranslation()
  return (
    <View style={styles.area}>
      <Text style={styles.text}>{t('Add new tasks here')}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  area: { height: 90, alignItems: 'center', justifyContent: 'center' },
  text: { color: '#3c3f43' },
})
