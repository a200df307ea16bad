import { useContext, useRef, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperActions } from '../../../layout/engine/PaperActions'
import type { MapSide } from '../../../models/maps/branchPlacement'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { FloatingActionButton } from '../../../ui/buttons/FloatingActionButton'
import type { Navigation } from '../../../ui/kit/screen/navigation'
import { useIsTypingLow } from '../../../ui/kit/window/useFreeHeight'
import { PageProgress } from '../../../ui/page/PageProgress'
import { PaperActionsContext } from '../PaperActionsContext'
import { SelectionPill } from '../SelectionPill'
import { useSelection } from '../useSelection'
import { AddChildButtons } from './AddChildButtons'
import { ChildBranchList } from './ChildBranchList'
import { PaperCategoryAddPaperItemDialog } from './category/PaperCategoryAddPaperItemDialog'
import { getSide } from './childOrder'
import { PaperItemBreadcrumb } from './PaperItemBreadcrumb'
import type { BranchPlace } from './useBranch'
import type { BranchChildren } from './useChildren'

interface ChildrenPageProps extends BranchPlace {
  branches: BranchChildren
  navigation: Navigation
  isReadOnly: boolean
  isLoading: boolean
}

/** What hangs on an item, or belongs to a category, with all that adds to it. */
export function ChildrenPage(props: ChildrenPageProps) {
  const { item, paper, isReadOnly, isLoading } = props
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  const selection = useSelection(useContext(PaperActionsContext) as PaperActions)
  const [newSide, setNewSide] = useState<MapSide | null>(null)
  const isTypingLow = useIsTypingLow()
  const newField = useRef<TextInput>(null)
  const askForNew = (side: MapSide) => {
    setNewSide(side)
    // The button has taken the focus.
    newField.current?.focus()
  }
  const mayCreate = useEntityValue(paper, 'change:permissions', () =>
    paper.checkPermission('paper/paperItem/create'),
  )
  const isCategory = item.getType() === 'category'
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <View style={styles.page}>
        <PageProgress isRunning={isLoading} />
        <ChildBranchList
          {...props}
          selectedIds={selection.ids}
          mayCreate={mayCreate}
          newSide={newSide}
          newField={newField}
          onCloseNew={() => setNewSide(null)}
        />
        {selection.isMultiSelect && !isCategory && (
          <SelectionPill
            text={t('{{count}} ITEM SELECTED', { count: selection.ids.length })}
            onClear={selection.clear}
          />
        )}
        {mayCreate && !isReadOnly && (
          <AddChildren item={item} paper={paper} isLoading={isLoading} onAdd={askForNew} />
        )}
      </View>
      {!isTypingLow && <PaperItemBreadcrumb item={item} />}
    </View>
  )
}

interface AddMembersProps extends BranchPlace {
  isLoading: boolean
}

interface AddChildrenProps extends AddMembersProps {
  onAdd: (side: MapSide) => void
}

/** Where a new branch goes depends on all that are there, so the buttons wait for them. */
function AddChildren({ onAdd, ...place }: AddChildrenProps) {
  const { item, isLoading } = place
  const { t } = useTranslation()
  if (item.getType() === 'category') return <AddMembers {...place} />
  if (isLoading) return null
  if (item.isMainIdea()) return <AddChildButtons onPress={onAdd} />
  return (
    <FloatingActionButton
      label={t('Add a branch')}
      icon="wb-plus"
      bottom={30}
      right={30}
      onPress={() => onAdd(getSide(item))}
    />
  )
}

/** What has been chosen outlives a load that begins meanwhile. */
function AddMembers({ item, paper, isLoading }: AddMembersProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [isChoosing, setIsChoosing] = useState(false)
  const close = (ids?: readonly string[]) => {
    setIsChoosing(false)
    if (!ids) return
    item.addCategoryMembers(entityManager, ids)
    paper.updateLocalLastUpdatedValues(entityManager)
  }
  return (
    <>
      {!isLoading && (
        <FloatingActionButton
          label={t('Add to category')}
          icon="wb-plus"
          bottom={30}
          right={30}
          onPress={() => setIsChoosing(true)}
        />
      )}
      <PaperCategoryAddPaperItemDialog paper={paper} isVisible={isChoosing} onClose={close} />
    </>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
