import type { ReactElement, ReactNode, Ref } from 'react'
import { Text } from 'react-native'
import type { Translate } from '../../../i18n/lookup'
import type { TextKey } from '../../../i18n/tables'
import { type Translation, useTranslation, withTranslation } from '../../../i18n/useTranslation'
import type { FeedItemKind } from '../../../models/tasks/history/feedItemKinds'
import { compose } from '../../../ui/base/compose'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { theme } from '../../../ui/kit/theme'
import { BasePicker, type BasePickerProps, type PickerHandle } from '../../../ui/pickers/BasePicker'
import { PickerLabel } from '../../../ui/pickers/PickerLabel'
import { PickerRow } from '../../../ui/pickers/PickerRow'
import { pickerStyles } from '../../../ui/pickers/pickerStyles'
import { SentenceRow } from './SentenceRow'

interface FilterForFeedItemTypePickerProps {
  selectedFeedItemTypes: readonly string[]
  onValueChange: (kinds: readonly string[]) => void
}

export function FilterForFeedItemTypePicker({
  selectedFeedItemTypes,
  onValueChange,
}: FilterForFeedItemTypePickerProps) {
  const { t } = useTranslation()
  const label = t('Show')
  return (
    <SentenceRow
      label={label}
      renderPicker={(ref) => (
        <FeedItemTypePicker
          ref={ref}
          label={label}
          selectedValues={selectedFeedItemTypes}
          onChange={onValueChange}
        />
      )}
    />
  )
}

interface FeedItemTypePickerProps extends BasePickerProps {
  /** None stands for all kinds. */
  selectedValues: readonly string[]
  onChange: (kinds: readonly string[]) => void
  ref?: Ref<PickerHandle>
}

type Entry = (typeof kindLabels)[number]

class KindPicker extends BasePicker<Entry, FeedItemTypePickerProps & Translation> {
  override flatListProps = { keyExtractor: ([kind]: Entry) => kind }

  override getPickerListItems(): readonly Entry[] {
    return kindLabels
  }

  /** The list stays open, so that several can be chosen. */
  override onChange(kind: string): void {
    this.props.onChange(toggleKind(this.props.selectedValues, kind))
  }

  override renderSelectedOption(): ReactNode {
    return <PickerLabel text={summarizeKinds(this.props.selectedValues, this.props.t)} />
  }

  override renderPickerListItem({ item: [kind, label] }: { item: Entry }): ReactElement {
    const { t, selectedValues } = this.props
    const isChosen = kind === ALL ? selectedValues.length === 0 : selectedValues.includes(kind)
    return (
      <PickerRow isActive={isChosen} onPress={() => this.onChange(kind)}>
        <WrapperIcon
          name={isChosen ? 'checkbox_ticked' : 'checkbox'}
          size={20}
          color={isChosen ? theme.colors.primary : theme.colors.quiet}
        />
        <Text style={[pickerStyles.itemLabel, { flexShrink: 1 }]}>{t(label)}</Text>
      </PickerRow>
    )
  }
}

/** Chooses what kinds of entries a history shows. */
const FeedItemTypePicker = compose<FeedItemTypePickerProps>(withTranslation)(KindPicker)

const ALL = 'all'

/** What the history can be narrowed to, in the order of the list. */
const labels: Readonly<Record<FeedItemKind | typeof ALL, TextKey>> = {
  [ALL]: 'All activity',
  comments: 'Comments',
  'task-completed': 'Task completion',
  'task-checklists': 'Checklists',
  'task-dates': 'Dates',
  'task-created': 'Task created',
  'task-assigned': 'Assignments',
  'task-progress': 'Task progress',
  'task-notes': 'Notes',
  'task-attachment-added': 'Attachments',
  'task-importance': 'Importance',
  'task-urgency': 'Urgency',
  'task-effort': 'Effort',
}

const kindLabels = Object.entries(labels)

/** Names what is chosen, in the order of the list. */
function summarizeKinds(chosen: readonly string[], t: Translate): string {
  const shown = chosen.length > 0 ? chosen : [ALL]
  const names = kindLabels.filter(([kind]) => shown.includes(kind)).map(([, label]) => t(label))
  if (names.length < 2) return names.join('')
  const nameOne = names.slice(0, -1).join(', ')
  return t('{{nameOne}} and {{nameTwo}}', { nameOne, nameTwo: names.at(-1) })
}

/** What is chosen after a press on a kind. */
function toggleKind(chosen: readonly string[], kind: string): readonly string[] {
  if (kind === ALL) return []
  return chosen.includes(kind) ? chosen.filter((each) => each !== kind) : [...chosen, kind]
}
