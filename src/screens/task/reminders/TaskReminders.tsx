import { memo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { useTranslation } from '../../../i18n/useTranslation'
import type { ReminderAttributes, ReminderModel } from '../../../models/tasks/ReminderModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { CircleIconButton } from '../../../ui/buttons/CircleIconButton'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { Text } from '../../../ui/widgets/Text'
import type { SectionProps } from '../info/sectionProps'
import { TaskSection } from '../info/TaskSection'
import { ReminderDialogs } from './ReminderDialogs'
import { ReminderRow } from './ReminderRow'
import { addReminder, changeReminder, type ReminderDraft, startDraft } from './reminderDraft'
import { useReminderRight } from './useReminderRight'
import { useReminders } from './useReminders'

/** What the dialogs are open for. */
interface Edited {
  /** None for a new reminder. */
  id?: string
  start: ReminderDraft
}

/** When the user wants to be reminded of the task. */
export const TaskReminders = memo((section: SectionProps) => {
  const { task } = section
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const reminders = useReminders(task.id)
  const rightToAdd = useReminderRight(section, 'reminder/create')
  const rightToChange = useReminderRight(section, 'reminder/update')
  const [edited, setEdited] = useState<Edited | null>(null)
  const held = reminders.find(({ id }) => id === edited?.id)
  const isGranted = (edited?.id ? rightToChange : rightToAdd).isGranted
  // Another device has deleted it meanwhile, or the right has gone.
  if (edited && (!isGranted || (edited.id && !held))) setEdited(null)

  const open = (reminder?: ReminderModel) => {
    const right = reminder ? rightToChange : rightToAdd
    // Between two dialogs the screen can be touched.
    if (!edited && right.ask()) setEdited({ id: reminder?.id, start: startDraft(reminder) })
  }
  const save = (draft: ReminderDraft) => {
    if (!edited || !(held ? rightToChange : rightToAdd).ask()) return
    if (held) changeReminder(held, edited.start, draft, entityManager)
    else addReminder(task, draft, entityManager)
    setEdited(null)
  }
  const remove = (reminder: ReminderModel) => {
    const patches = new PatchBuilder<ReminderAttributes>().update('deleted', true).getPatches()
    entityManager.updateEntity({ entity: reminder, patches })
  }
  return (
    <>
      <TaskSection icon="reminder">
        <Text style={[typography.body1, styles.label, { color: colors.onSurface }]}>
          {t('Reminders')}
        </Text>
        <View style={[styles.line, { backgroundColor: colors.line }]} />
        <CircleIconButton
          label={t('Add reminder')}
          iconColor={colors.primaryVariant}
          onPress={() => open()}
        />
      </TaskSection>
      {reminders.map((reminder) => (
        <ReminderRow
          key={reminder.id}
          reminder={reminder}
          isLocked={!rightToChange.isGranted}
          onPress={() => open(reminder)}
          onDelete={() => remove(reminder)}
        />
      ))}
      {edited && (
        <ReminderDialogs start={edited.start} onSave={save} onClose={() => setEdited(null)} />
      )}
    </>
  )
})

const styles = StyleSheet.create({
  label: { flex: 1 },
  line: { width: 1, height: 24 },
})
