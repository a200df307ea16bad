import { useEffect, useState } from 'react'
import { DateTimeModal } from '../../../ui/dates/DateTimeModal'
import type { LocalDate } from '../../../ui/dates/dateTimeModalValue'
import { useTheme } from '../../../ui/kit/useTheme'
import { NotesModal } from './NotesModal'
import type { ReminderDraft } from './reminderDraft'

interface ReminderDialogsProps {
  start: ReminderDraft
  onSave: (draft: ReminderDraft) => void
  /** The user has left one of them: nothing is saved. */
  onClose: () => void
}

/** Asks for the day, the time and the notes of a reminder, one after the other. */
export function ReminderDialogs({ start, onSave, onClose }: ReminderDialogsProps) {
  const [step, setStep] = useState<'DATE' | 'TIME' | 'NOTES'>('DATE')
  const [date, setDate] = useState(start.date)
  const [isFading, setIsFading] = useState(false)
  const { durations } = useTheme()
  // One has gone before the next one comes.
  useEffect(() => {
    if (!isFading) return
    const timer = setTimeout(() => setIsFading(false), durations.layer)
    return () => clearTimeout(timer)
  }, [isFading, durations.layer])

  const goOn = (picked: LocalDate | null) => {
    if (picked) setDate(picked)
    setStep(step === 'DATE' ? 'TIME' : 'NOTES')
    setIsFading(true)
  }
  if (isFading) return null
  if (step === 'NOTES') {
    return (
      <NotesModal
        initialNotes={start.notes}
        onSaveChanges={({ notes }) => onSave({ date, notes })}
        onCloseModal={onClose}
      />
    )
  }
  return (
    <DateTimeModal
      key={step}
      isVisible
      viewType={step}
      initialDate={date}
      allowPast
      skipCloseModalOnSave
      onSaveChanges={(changes) => goOn(changes.date)}
      onCloseModal={onClose}
    />
  )
}
