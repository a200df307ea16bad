import { StyleSheet } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { Button } from '../../../ui/kit/Button'
import { space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'
import { getStyleColors } from '../../../ui/theme/ThemeRegistry'
import type { SectionProps } from '../info/sectionProps'
import { useStatusChange } from './useStatusChange'

/** Puts a completed task away. */
export function TaskArchiveButton(section: SectionProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const archive = useStatusChange(section, 'ARCHIVED')
  if (!archive) return null
  return (
    <Button
      kind="outlined"
      label={t('Archive task')}
      icon={<WrapperIcon name="archive" size={24} color={colors.onSurface} />}
      color={colors.onSurface}
      borderColor={getStyleColors(section.themeStyle).task.stroke}
      onPress={archive}
      style={[styles.button, { backgroundColor: colors.surface }]}
    />
  )
}

const styles = StyleSheet.create({
  button: { minHeight: 44, marginVertical: space.part, borderRadius: 22 },
})
