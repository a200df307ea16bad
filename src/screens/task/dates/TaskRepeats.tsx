import { useRef, useState } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { updateRepeats } from '../../../models/tasks/dates/taskDateUpdates'
import { TaskModel } from '../../../models/tasks/TaskModel'
import type { RepeatRule } from '../../../models/tasks/taskAttributes'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useTaskValue } from '../../../ui/base/useTaskValue'
import { Dialog } from '../../../ui/kit/Dialog'
import { DialogActions } from '../../../ui/kit/DialogActions'
import { DialogContent } from '../../../ui/kit/DialogContent'
import { useOpenWhile } from '../../../ui/kit/layers/useOpenWhile'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { Picker } from '../../../ui/pickers/Picker'
import { useTaskRight } from '../../../ui/rights/useTaskRight'
import type { SectionProps } from '../info/sectionProps'
import { LinkLine } from './LinkLine'
import {
  type RepeatChoice,
  type RepeatType,
  readFrequency,
  repeatLabels,
  toChoice,
} from './repeatChoice'

/** How often the task comes back. Stands only under a due date, and its dialog goes with that. */
export function TaskRepeats(section: SectionProps) {
  const { task } = section
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const right = useTaskRight(section, 'update/dueAt')
  const rule = useTaskValue(task, 'repeats')
  const [isOpen, setIsOpen] = useOpenWhile(right.isGranted)
  return (
    <>
      <LinkLine
        text={(rule && TaskModel.GetRecursionText(rule, t)) || t('Add Repeat')}
        onPress={() => right.ask() && setIsOpen(true)}
      />
      {isOpen && (
        <RepeatsModal
          rule={rule}
          onClose={() => setIsOpen(false)}
          onSaveChanges={(repeats) => {
            if (!right.ask()) return
            updateRepeats(task, { repeats, entityManager })
            setIsOpen(false)
          }}
        />
      )}
    </>
  )
}

interface RepeatsModalProps {
  /** What the task has by now. Shown until the user has chosen something else. */
  rule: RepeatRule | null
  onClose: () => void
  /** Null: the task no longer repeats. Closing the dialog is up to the caller. */
  onSaveChanges: (rule: Omit<RepeatRule, 'start'> | null) => void
}

/** Asks for a number and a unit; its title is the beginning of that sentence. */
function RepeatsModal({ rule, onClose, onSaveChanges }: RepeatsModalProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const [chosen, setChosen] = useState<RepeatChoice | null>(null)
  const [isWrong, setIsWrong] = useState(false)
  const field = useRef<TextInput>(null)
  const held = toChoice(rule)
  const { type, frequency } = chosen ?? held

  const changeType = (next: RepeatChoice['type']) => {
    setChosen({ type: next, frequency })
    if (frequency === '') field.current?.focus()
  }
  const save = () => {
    const isMissing = type !== 'NEVER' && frequency === ''
    setIsWrong(isMissing)
    if (isMissing) {
      field.current?.focus()
      return
    }
    if (type === held.type && frequency === held.frequency) onClose()
    else onSaveChanges(type === 'NEVER' ? null : { type, frequency: Number(frequency) })
  }
  return (
    <Dialog
      isVisible
      title={type === 'NEVER' ? t('Repeats') : t('Repeats every')}
      onClose={onClose}
    >
      <DialogContent style={styles.row}>
        {type !== 'NEVER' && (
          <TextInput
            ref={field}
            autoFocus
            aria-label={t('Number')}
            aria-invalid={isWrong}
            keyboardType="number-pad"
            maxLength={2}
            selectTextOnFocus
            value={frequency}
            onChangeText={(text) => setChosen({ type, frequency: readFrequency(text) })}
            blurOnSubmit={false}
            onSubmitEditing={save}
            style={[
              typography.body1,
              styles.field,
              { borderBottomColor: isWrong ? colors.problem : colors.outline },
            ]}
          />
        )}
        <View style={styles.unit}>
          <RepeatPicker selectedValue={type} onChange={changeType} />
        </View>
      </DialogContent>
      <DialogActions
        actions={[
          { id: 'cancel', label: t('CANCEL'), onPress: onClose },
          { id: 'save', label: t('SAVE'), onPress: save },
        ]}
      />
    </Dialog>
  )
}

const types = Object.keys(repeatLabels) as RepeatType[]

interface RepeatPickerProps {
  selectedValue: RepeatType
  onChange: (type: RepeatType) => void
}

function RepeatPicker({ selectedValue, onChange }: RepeatPickerProps) {
  const { t } = useTranslation()
  return (
    <Picker
      label={t('Unit')}
      hasParentModal
      items={types.map((value) => ({ value, label: t(repeatLabels[value]) }))}
      selectedValue={selectedValue}
      onValueChange={onChange}
    />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.edge },
  field: { width: 64, minHeight: 44, textAlign: 'center', borderBottomWidth: 2 },
  unit: { flex: 1 },
})
