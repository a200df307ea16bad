import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { Button } from '../kit/Button'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'

function BrokenPart({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation()
  return (
    <View role="alert" style={styles.part}>
      <Text style={[typography.body1, styles.text]}>
        {t('An unexpected error occurred. Please try again later.')}
      </Text>
      <Button kind="outlined" label={t('Try again')} onPress={onRetry} />
    </View>
  )
}

/** Stands in a `Boundary` for a screen, or a large part of one, that can't be drawn. */
export const brokenPart = (retry: () => void) => <BrokenPart onRetry={retry} />

const styles = StyleSheet.create({
  part: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.edge,
    padding: space.alone,
  },
  text: { maxWidth: 360, textAlign: 'center' },
})
