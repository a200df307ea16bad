import { Picker, type PickerProps } from '../pickers/Picker'
import type { TaskPickerProps } from './taskPickerProps'

export interface NamedEntity {
  id: string
  get(name: 'name'): string
}

interface NamedEntityPickerProps
  extends TaskPickerProps<string>,
    Pick<PickerProps<string>, 'footer'> {
  label: string
  /** The first entry, and what the closed row says while nothing is chosen. */
  noneLabel: string
  entities: readonly NamedEntity[]
}

/** Chooses one of the given entities by its name, or none. */
export function NamedEntityPicker({
  label,
  noneLabel,
  entities,
  value,
  onChangeValue,
  disabled = false,
  loading = false,
  footer,
}: NamedEntityPickerProps) {
  if (loading) return null
  const named = entities.map((entity) => ({ label: entity.get('name'), value: entity.id }))
  return (
    <Picker<string | null>
      label={label}
      items={[{ label: noneLabel, value: null }, ...named]}
      selectedValue={value}
      placeholder={noneLabel}
      enabled={!disabled}
      footer={footer}
      onValueChange={onChangeValue}
    />
  )
}
