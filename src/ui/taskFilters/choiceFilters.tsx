import type { TextKey } from '../../i18n/tables'
import { useTranslation } from '../../i18n/useTranslation'
import type {
  TaskImportance,
  TaskSize,
  TaskUrgency,
  ZoneChoice,
} from '../../models/tasks/taskAttributes'
import { LevelValues } from '../../models/tasks/taskLabels'
import { ChipLine } from '../kit/ChipLine'
import { type FilterProps, FilterRow, type FilterRowProps } from './FilterRow'
import { type StatusChoice, toggleChoice } from './filterSelection'

interface ChoiceFilterProps<Value extends string>
  extends FilterProps<readonly Value[]>,
    Pick<FilterRowProps, 'title' | 'icon'> {
  choices: Readonly<Record<Value, TextKey>>
  /** One at most can be chosen. */
  isSingle?: boolean
}

/** Offers a few values as chips. */
function ChoiceFilter<Value extends string>({
  value,
  onChangeSelection,
  choices,
  isSingle,
  ...row
}: ChoiceFilterProps<Value>) {
  const { t } = useTranslation()
  const chips = (Object.keys(choices) as Value[]).map((choice) => ({
    key: choice,
    label: t(choices[choice]),
    isSelected: value.includes(choice),
    onPress: () => onChangeSelection(toggleChoice(value, choice, isSingle)),
  }))
  const chosen = chips.filter(({ isSelected }) => isSelected)
  return (
    <FilterRow {...row} summary={chosen.map(({ label }) => label).join(', ')}>
      <ChipLine chips={chips} />
    </FilterRow>
  )
}

const zones = { NOW: 'Now', NEXT: 'Next', LATER: 'Soon', UNSCHEDULED: 'Unscheduled' } as const
const sizes = { SMALL: 'Small', MEDIUM: 'Medium', LARGE: 'Large' } as const
const attachments = { HAS_ATTACHMENTS: 'Has Attachments' } as const
const statuses = { NOT_STARTED: 'Not Started', IN_PROGRESS: 'Started', ON_HOLD: 'Paused' } as const

export const FilterByTaskMyPlanner = (props: FilterProps<readonly ZoneChoice[]>) => (
  <ChoiceFilter title="My Planner" icon="action_zone" choices={zones} {...props} />
)

export const FilterByTaskEffort = (props: FilterProps<readonly TaskSize[]>) => (
  <ChoiceFilter title="Effort" icon="task_size" choices={sizes} {...props} />
)

export const FilterByTaskImportance = (props: FilterProps<readonly TaskImportance[]>) => (
  <ChoiceFilter title="Importance" icon="flag" choices={LevelValues} {...props} />
)

export const FilterByTaskUrgency = (props: FilterProps<readonly TaskUrgency[]>) => (
  <ChoiceFilter title="Urgency" icon="urgent" choices={LevelValues} {...props} />
)

export const FilterByTaskHasAttachments = (props: FilterProps<readonly 'HAS_ATTACHMENTS'[]>) => (
  <ChoiceFilter title="Attachments" icon="attachments" choices={attachments} {...props} />
)

export const FilterByTaskStatus = (props: FilterProps<readonly StatusChoice[]>) => (
  <ChoiceFilter title="Status" icon="task_progress" choices={statuses} isSingle {...props} />
)
