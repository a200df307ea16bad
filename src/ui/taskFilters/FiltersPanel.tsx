import { View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { FullScreenDialog } from '../kit/FullScreenDialog'
import { TopBar } from '../kit/TopBar'
import { TopBarWrapper } from '../kit/TopBarWrapper'
import { NextPicture } from '../page/NextPicture'
import * as choices from './choiceFilters'
import * as entries from './entryFilters'
import { FilterByTaskDate } from './FilterByTaskDate'
import type { FilterProps } from './FilterRow'
import {
  type FilterKind,
  type FilterOptions,
  type FilterSelection,
  type FilterSwitches,
  isShown,
} from './filterSelection'

interface FilterRowsProps {
  selection: FilterSelection
  switches: FilterSwitches
  onChange: (part: Partial<FilterSelection>) => void
}

interface FiltersPanelProps extends FilterRowsProps {
  isOpen: boolean
  onClose: () => void
  onClear: () => void
}

type OptionKind = keyof FilterSelection & `${string}Options`

/** Has a row for each kind of filters. What is chosen counts at once. */
export function FiltersPanel({ isOpen, onClose, onClear, ...rows }: FiltersPanelProps) {
  const { t } = useTranslation()
  const clear = { key: 'clear', label: t('Clear Filters'), onPress: onClear } as const
  const toolbar = (
    <TopBarWrapper>
      <TopBar
        label={t('Filters')}
        leftIcon="close"
        onPressLeftIcon={onClose}
        rightActions={[{ ...clear, show: 'always' }]}
        height={54}
      />
    </TopBarWrapper>
  )
  return (
    <FullScreenDialog isVisible={isOpen} onClose={onClose} toolbar={toolbar} isSafeToLeave>
      <NextPicture>
        <FilterRows {...rows} />
      </NextPicture>
    </FullScreenDialog>
  )
}

function FilterRows({ selection, switches, onChange }: FilterRowsProps) {
  const has = (kind: FilterKind) => isShown(kind, switches)
  const of = <Kind extends FilterKind>(kind: Kind): FilterProps<FilterSelection[Kind]> => ({
    value: selection[kind],
    onChangeSelection: (value) => onChange({ [kind]: value }),
  })
  const optionsOf = (kind: OptionKind) => ({
    keywordOptions: selection[kind],
    onChangeOptions: (options: FilterOptions) => onChange({ [kind]: options }),
  })
  return (
    <View style={{ paddingBottom: 40 }}>
      {has('filterByProjectName') && <entries.FilterByProjectName {...of('filterByProjectName')} />}
      {has('filterByTaskKeywords') && (
        <entries.FilterByTaskKeywords
          {...of('filterByTaskKeywords')}
          {...optionsOf('filterByTaskKeywordsOptions')}
        />
      )}
      {has('filterByTaskAssignees') && (
        <entries.FilterByTaskAssignees
          {...of('filterByTaskAssignees')}
          {...optionsOf('filterByTaskAssigneesOptions')}
        />
      )}
      {has('filterByTaskMyPlanner') && (
        <choices.FilterByTaskMyPlanner {...of('filterByTaskMyPlanner')} />
      )}
      {has('filterByTaskEffort') && <choices.FilterByTaskEffort {...of('filterByTaskEffort')} />}
      {has('filterByTaskImportance') && (
        <choices.FilterByTaskImportance {...of('filterByTaskImportance')} />
      )}
      {has('filterByTaskUrgency') && <choices.FilterByTaskUrgency {...of('filterByTaskUrgency')} />}
      {has('filterByTaskTags') && (
        <entries.FilterByTaskTags
          {...of('filterByTaskTags')}
          {...optionsOf('filterByTaskTagsOptions')}
        />
      )}
      {has('filterByTaskHasAttachments') && (
        <choices.FilterByTaskHasAttachments {...of('filterByTaskHasAttachments')} />
      )}
      {has('filterByTaskStartDate') && (
        <FilterByTaskDate type="START" {...of('filterByTaskStartDate')} />
      )}
      {has('filterByTaskDueDate') && <FilterByTaskDate type="DUE" {...of('filterByTaskDueDate')} />}
      {has('filterByTaskStatus') && <choices.FilterByTaskStatus {...of('filterByTaskStatus')} />}
    </View>
  )
}
