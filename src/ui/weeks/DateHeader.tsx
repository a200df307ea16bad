import type { ReactNode } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { DateUtils } from '../../i18n/DateUtils'
import { formatDate } from '../../i18n/I18nHelpers'
import { named, Trans } from '../../i18n/Trans'
import { useTranslation } from '../../i18n/useTranslation'
import { getNow } from '../../models/dates/calendarDays'
import { WrapperIcon } from '../icons/WrapperIcon'
import { partHeading } from '../kit/heading'
import { Touchable } from '../kit/Touchable'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import { Text } from '../widgets/Text'
import { DayArea } from './DayArea'
import { parseDay, toDay } from './weeks'

interface DateHeaderProps {
  /** The day as "YYYY-MM-DD". */
  date: string
  /** Null where nobody can tell yet. */
  numberOfTasks?: number | null
  onCollapseExpand: (date: string) => void
  collapsed?: boolean
  renderPastDateLabelAsOverdue?: boolean
  /** For a double press on today or a later day. */
  toggleTaskCreate?: (date: string) => void
  sectionId?: string
  onLayout?: (event: LayoutChangeEvent, sectionId?: string) => void
  placeholder?: ReactNode
  /** Puts the date below the day. */
  isNarrow?: boolean
}

/** Stands above the tasks of a day. */
export function DateHeader({
  date,
  numberOfTasks = 0,
  onCollapseExpand,
  collapsed = false,
  renderPastDateLabelAsOverdue = false,
  toggleTaskCreate,
  sectionId,
  onLayout,
  placeholder,
  isNarrow = false,
}: DateHeaderProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const isOverdue = renderPastDateLabelAsOverdue && date < toDay(getNow())
  const day = parseDay(date)
  const dayString = isOverdue ? t('Overdue') : DateUtils.getDayLabel(t, day)
  const dateString = formatDate(day, 'D MMM')
  const label = isOverdue ? dayString : `${dayString} ${dateString}`
  const count = numberOfTasks === null ? '' : `, ${t('{{count}} task', { count: numberOfTasks })}`
  return (
    <View onLayout={onLayout && ((event) => onLayout(event, sectionId))}>
      <DayArea
        date={date}
        toggleTaskCreate={toggleTaskCreate}
        style={[styles.header, { borderColor: colors.line, backgroundColor: colors.surface }]}
      >
        <View
          {...partHeading}
          accessible
          aria-label={`${label}${count}`}
          style={[styles.day, isNarrow && styles.narrow]}
        >
          {isOverdue ? (
            <Text style={styles.label}>{dayString}</Text>
          ) : (
            <Trans>
              <Text style={styles.label}>{named({ dayString })}</Text>
              <Text style={[styles.date, { color: colors.quiet }]}>{named({ dateString })}</Text>
            </Trans>
          )}
        </View>
        <Text aria-hidden numberOfLines={1} style={[styles.count, { color: colors.quiet }]}>
          {numberOfTasks}
        </Text>
        <View style={[styles.divider, { backgroundColor: colors.line }]} />
        <Touchable
          label={label}
          aria-expanded={!collapsed}
          onPress={() => onCollapseExpand(date)}
          style={styles.end}
        >
          <WrapperIcon
            name={collapsed ? 'arrow_down' : 'arrow_up'}
            size={24}
            color={colors.quiet}
          />
        </Touchable>
      </DayArea>
      {placeholder}
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    paddingStart: space.edge,
  },
  day: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: space.part,
  },
  narrow: { flexDirection: 'column', alignItems: 'flex-start' },
  label: { ...typography.subtitle2, fontSize: 15 },
  date: { ...typography.body2, fontSize: 15 },
  count: { ...typography.body2, marginHorizontal: space.inside },
  divider: { width: StyleSheet.hairlineWidth, alignSelf: 'stretch', marginVertical: space.part },
  end: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
