import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import { Text } from '../widgets/Text'
import { DayArea } from './DayArea'

interface DateFooterProps {
  /** The day as "YYYY-MM-DD". */
  date: string
  sectionId?: string
  onLayout?: (event: LayoutChangeEvent, sectionId?: string) => void
  /** Whether nobody can tell yet that the day is empty. */
  isIncomplete?: boolean
  /** For a double press on today or a later day. */
  toggleTaskCreate?: (date: string) => void
}

/** Stands in for the tasks of an empty day. */
export function DateFooter({
  date,
  sectionId,
  onLayout,
  isIncomplete,
  toggleTaskCreate,
}: DateFooterProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <View onLayout={(event) => onLayout?.(event, sectionId)}>
      <DayArea date={date} toggleTaskCreate={toggleTaskCreate} style={styles.footer}>
        {!isIncomplete && (
          <Text style={[typography.body1, { color: colors.quiet }]}>{t('No Tasks')}</Text>
        )}
      </DayArea>
    </View>
  )
}

const styles = StyleSheet.create({
  footer: { minHeight: 90, alignItems: 'center', justifyContent: 'center' },
})
