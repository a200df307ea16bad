import type { Ref } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import { type TaskZone, zonesInOrder } from '../../models/tasks/taskAttributes'
import { getFriendlyZoneName } from '../../models/tasks/taskLabels'
import { Picker } from '../pickers/Picker'
import type { TaskPickerProps } from './taskPickerProps'

interface TaskPlannerPickerProps extends TaskPickerProps<TaskZone> {
  /** Whether the task may also stay out of the planner, or leave it. */
  isOptional?: boolean
  onDisabledPress?: () => void
  ref?: Ref<Picker<TaskZone | null>>
}

/** Chooses where a task goes in the user's planner. */
export function TaskPlannerPicker({
  value,
  onChangeValue,
  disabled = false,
  loading = false,
  isOptional = true,
  onDisabledPress,
  ref,
}: TaskPlannerPickerProps) {
  const { t } = useTranslation()
  if (loading) return null
  const zones = zonesInOrder.map((zone) => ({ label: getFriendlyZoneName(zone, t), value: zone }))
  return (
    <Picker<TaskZone | null>
      ref={ref}
      label={t('My Planner')}
      items={isOptional ? [{ label: t('Not set'), value: null }, ...zones] : zones}
      selectedValue={value}
      placeholder={t('Plan this')}
      enabled={!disabled}
      onDisabledPress={onDisabledPress}
      onValueChange={onChangeValue}
    />
  )
}
