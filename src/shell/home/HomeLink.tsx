import type { ReactNode } from 'react'
import { type ImageSourcePropType, StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { AppPicture } from '../../ui/kit/AppPicture'
import { Touchable } from '../../ui/kit/Touchable'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'

interface HomeLinkProps {
  icon: ImageSourcePropType
  onPress: () => void
  /** Where another button says the same. */
  isViewHidden?: boolean
  /** The title. */
  children: ReactNode
}

/** A row of the home screen that leads to a list. */
export function HomeLink({ icon, onPress, isViewHidden = false, children }: HomeLinkProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <AppPicture source={icon} style={styles.icon} />
      <View style={styles.title}>{children}</View>
      {!isViewHidden && (
        <Text style={[typography.button, { color: colors.primaryVariant }]}>{t('VIEW')}</Text>
      )}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  icon: { width: 25, height: 25 },
  title: { flex: 1 },
})
