import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { makesFirst } from '../kit/focus/focusPlace'
import { Touchable } from '../kit/Touchable'
import { radius, space } from '../kit/tokens'
import { useTheme } from '../kit/useTheme'
import { Text } from '../widgets/Text'

/** Fills a column without rows. A press makes the first one. */
export function Empty({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  return (
    <Touchable {...makesFirst} onPress={onPress} style={styles.area}>
      <Text style={styles.text}>{t('Add new tasks here')}</Text>
    </Touchable>
  )
}

/** Fills a column without rows where none can be made. */
export function NoTasks() {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <View style={styles.area}>
      <Text style={{ color: colors.quiet }}>{t('No Tasks')}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  area: {
    height: 90,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: space.edge,
    borderRadius: radius.card,
  },
  text: { color: '#3c3f43' },
})
