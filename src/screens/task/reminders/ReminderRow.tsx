import { StyleSheet } from 'react-native'
import { formatDate } from '../../../i18n/I18nHelpers'
import type { Translate } from '../../../i18n/lookup'
import { useTranslation } from '../../../i18n/useTranslation'
import { getNow } from '../../../models/calendarDays'
import type { ReminderModel } from '../../../models/tasks/ReminderModel'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { CircleIconButton } from '../../../ui/buttons/CircleIconButton'
import { Touchable } from '../../../ui/kit/Touchable'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { Text } from '../../../ui/widgets/Text'
import { TaskSection } from '../info/TaskSection'

interface ReminderRowProps {
  reminder: ReminderModel
  /** Greyed; a press then says why. */
  isLocked: boolean
  onPress: () => void
  onDelete: () => void
}

/** The time of one reminder, which a press lets the user change. */
export function ReminderRow({ reminder, isLocked, onPress, onDelete }: ReminderRowProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const text = useEntityValue(reminder, 'change:remindAt', () => describeTime(reminder, t))
  return (
    <TaskSection icon={null}>
      <Touchable onPress={onPress} style={styles.time}>
        <Text style={[typography.body1, { color: isLocked ? colors.quiet : colors.onSurface }]}>
          {text}
        </Text>
      </Touchable>
      <CircleIconButton
        label={t('Remove {{name}}', { name: text })}
        iconName="close"
        iconColor={colors.quiet}
        onPress={onDelete}
      />
    </TaskSection>
  )
}

function describeTime(reminder: ReminderModel, t: Translate): string {
  const remindAt = reminder.getRemindAt()
  if (!remindAt) return t('No time')
  const isThisYear = remindAt.year() === getNow().year()
  const date = formatDate(remindAt, isThisYear ? 'dddd Do MMMM' : 'dddd Do MMMM YYYY')
  if (!reminder.get('remindAt')?.hasTime) return date
  return t('{{date}} at {{time}}', { date, time: formatDate(remindAt, 'hh:mm a') })
}

const styles = StyleSheet.create({
  time: { flex: 1, minHeight: 48, justifyContent: 'center', paddingVertical: space.part },
})
