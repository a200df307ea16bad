import { type ReactElement, useMemo, useRef, useState } from 'react'
import { type TextInput, View } from 'react-native'
import type { TextKey } from '../../i18n/tables'
import { useTranslation } from '../../i18n/useTranslation'
import { useEntityManager } from '../base/useEntityManager'
import { hasOwnKeyboard } from '../fields/hasOwnKeyboard'
import { ChipInput } from '../kit/ChipInput'
import { ChipLine } from '../kit/ChipLine'
import { ChoiceRow } from '../kit/ChoiceRow'
import { KEEPS_FOCUS } from '../kit/focus/typingFocus'
import type { IconSource } from '../kit/KitIcon'
import { type FilterProps, FilterRow, type FilterRowProps } from './FilterRow'
import type { FilterEntry, FindEntries } from './filterEntries'
import type { FilterOptions } from './filterSelection'

export interface EntryFilterProps extends FilterProps<readonly string[]> {
  /** Where a task can have several of the values, the user may ask for all of them. */
  keywordOptions?: FilterOptions
  onChangeOptions?: (options: FilterOptions) => void
}

interface Kind extends Pick<FilterRowProps, 'title' | 'icon'> {
  label: TextKey
  find: FindEntries
  drawPicture?: (entry: FilterEntry) => ReactElement
  /** Marks the suggestion as the typed text itself, which is added. */
  addIcon?: IconSource
}

/** Finds what to filter by while the user types. */
export function EntryFilter({
  value,
  onChangeSelection,
  keywordOptions,
  onChangeOptions,
  label,
  find,
  drawPicture,
  addIcon,
  ...row
}: EntryFilterProps & Kind) {
  const { t } = useTranslation()
  const store = useEntityManager()
  const field = useRef<TextInput>(null)
  const [text, setText] = useState('')
  // A choice empties the field, but what else fitted stays on offer until the next letter.
  const [typed, setTyped] = useState('')
  const { chosen, suggested } = useMemo(
    () => find(typed, value, store),
    [find, typed, value, store],
  )
  const type = (next: string) => {
    setText(next)
    setTyped(next)
  }
  const add = (added: string) => {
    setText('')
    onChangeSelection([...value, added])
    field.current?.focus()
  }
  const remove = (removed: string) => {
    setTyped(text)
    onChangeSelection(value.filter((other) => other !== removed))
  }
  const toChip = (entry: FilterEntry) => ({
    key: entry.value,
    label: entry.label,
    icon: drawPicture?.(entry),
  })
  const matchAll = keywordOptions && (
    <ChoiceRow
      label={t('Must match all')}
      isChecked={keywordOptions.mustMatchAll}
      onChange={(mustMatchAll) => onChangeOptions?.({ mustMatchAll })}
    />
  )
  return (
    <FilterRow {...row} summary={summarize(chosen, value.length)} footer={matchAll}>
      <ChipInput
        ref={field}
        label={t(label)}
        chips={chosen.map((entry) => ({
          ...toChip(entry),
          onRemove: () => remove(entry.value),
        }))}
        value={text}
        onChangeText={type}
        autoFocus={hasOwnKeyboard()}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
        blurOnSubmit={false}
      >
        {suggested.length > 0 && (
          <View {...KEEPS_FOCUS}>
            <ChipLine
              chips={suggested.map((entry) => ({
                ...toChip(entry),
                ...(addIcon && { kind: 'highlighted', icon: addIcon }),
                onPress: () => add(entry.value),
              }))}
            />
          </View>
        )}
      </ChipInput>
    </FilterRow>
  )
}

/** What this device doesn't hold counts too, but has no name here. */
function summarize(chosen: readonly FilterEntry[], count: number): string {
  const names = chosen.map(({ label }) => label)
  const unknown = count - names.length
  return [...names, ...(unknown > 0 ? [`+${unknown}`] : [])].join(', ')
}
