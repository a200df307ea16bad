import { ActivityIndicator, type ActivityIndicatorProps, StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'

type LoaderProps = Pick<ActivityIndicatorProps, 'color' | 'size'>

/** Tells that something is on its way, in the middle of the room it gets. */
export function Loader({ color, size = 'large' }: LoaderProps) {
  const { t } = useTranslation()
  return (
    <View
      key="content-loader"
      role="progressbar"
      aria-label={t('Loading…')}
      style={styles.container}
    >
      <ActivityIndicator aria-hidden color={color} size={size} style={styles.indicator} />
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  indicator: { margin: 20 },
})
