import { useCallback, useContext, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getEntityRoute } from '../../../../app/routes/entityRoutes'
import type { EntityManager } from '../../../../entities/EntityManager'
import { useTranslation } from '../../../../i18n/useTranslation'
import { useEntityManager } from '../../../../ui/base/useEntityManager'
import { useLiveRows } from '../../../../ui/base/useLiveList'
import type { IconName } from '../../../../ui/icons/BKIcons'
import { WrapperIcon } from '../../../../ui/icons/WrapperIcon'
import { IconButton } from '../../../../ui/kit/IconButton'
import { showSnackbar } from '../../../../ui/kit/messages/snackbar'
import { getNavigation } from '../../../../ui/kit/screen/navigation'
import { column } from '../../../../ui/kit/tokens'
import { useTheme } from '../../../../ui/kit/useTheme'
import { useUploadManager } from '../../../../ui/upload/UploadManagerContext'
import { PaperActionsContext } from '../../PaperActionsContext'
import { createTasksForBranches } from '../../tasks/createTasksForBranches'
import { MultiSelectCreateTasksDialog } from '../../tasks/MultiSelectCreateTasksDialog'
import type { TaskChoices } from '../../tasks/taskChoices'
import { endSelection } from '../../useSelection'
import { useWayToBranch } from '../canvas/useWayToBranch'
import { applyBatchStyles, type BatchStyles } from './batchStyles'
import { createBranchCategory } from './createBranchCategory'
import { createConnection } from './createConnection'
import { deleteSelection } from './deleteSelection'
import { MultiSelectStyleDialog } from './MultiSelectStyleDialog'
import type { PaperToolbarProps } from './PaperToolbar'
import { findSelectedBranches, listSelectionTools, type SelectionTool } from './selectedItems'

const TYPES = ['PAPER_ITEM', 'PAPER'] as const

/** Clear of the map's own buttons. */
const MESSAGE_OFFSET = 68

type SelectionToolsProps = Pick<PaperToolbarProps, 'paper' | 'selectedItemIds'>

/** What can be done with the selected branches at once. Each of them ends the selection. */
export function SelectionTools({ paper, selectedItemIds }: SelectionToolsProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const uploadManager = useUploadManager()
  const actions = useContext(PaperActionsContext)
  const [open, setOpen] = useState<'style' | 'tasks' | null>(null)
  const read = useCallback(
    (store: EntityManager) => listSelectionTools(selectedItemIds, paper, store),
    [paper, selectedItemIds],
  )
  const tools = useLiveRows(TYPES, read)
  const row = useRef<View>(null)
  useWayToBranch(row)
  const findItems = () => findSelectedBranches(selectedItemIds, paper, entityManager)

  const leave = () => {
    if (actions) endSelection(actions)
  }
  const categorise = () => {
    const category = createBranchCategory(selectedItemIds, paper, entityManager)
    if (!category) return
    leave()
    getNavigation()?.navigate(getEntityRoute('PaperItem', category.id))
  }
  const connect = () => {
    if (createConnection(selectedItemIds, paper, entityManager)) leave()
  }
  /** Asked again after a dialog: meanwhile others may have changed the branches, or the rights. */
  const isStillAllowed = (tool: SelectionTool): boolean => {
    const isAllowed = listSelectionTools(selectedItemIds, paper, entityManager).includes(tool)
    if (!isAllowed) tellFailure()
    return isAllowed
  }
  const tellFailure = () => {
    const text = t('The branches could not be changed. They are as they were.')
    showSnackbar({ text, offset: MESSAGE_OFFSET })
  }
  const restyle = (styles?: BatchStyles) => {
    setOpen(null)
    if (!styles || !isStillAllowed('style')) return
    const surroundings = { paper, entityManager, uploadManager }
    if (applyBatchStyles(selectedItemIds, styles, surroundings)) leave()
    else tellFailure()
  }
  const createTasks = (choices?: TaskChoices) => {
    setOpen(null)
    if (!choices || !isStillAllowed('tasks')) return
    createTasksForBranches(findItems(), choices, { entityManager, t, offset: MESSAGE_OFFSET })
    leave()
  }
  const remove = () =>
    deleteSelection(selectedItemIds, {
      ...{ paper, entityManager, t },
      // Somebody else may have deleted them all.
      mayDelete: () => findItems().length === 0 || isStillAllowed('delete'),
      onDelete: leave,
    })

  const draw = (tool: SelectionTool, icon: IconName, label: string, onPress: () => void) => (
    <IconButton
      icon={<WrapperIcon name={icon} size={24} color={colors.primary} />}
      label={label}
      disabled={!tools.includes(tool)}
      onPress={onPress}
    />
  )
  return (
    <View ref={row} role="toolbar" aria-label={t('Multi-Select')} style={styles.row}>
      {draw('style', 'editor_style_tab', t('Styles'), () => setOpen('style'))}
      {draw('category', 'visual_view', t('Create category'), categorise)}
      {draw('connection', 'editor_connection_start_end', t('Connect branches'), connect)}
      {draw('tasks', 'sidebar_task_board', t('Create tasks'), () => setOpen('tasks'))}
      {draw('delete', 'delete', t('Delete'), remove)}
      <MultiSelectStyleDialog
        paper={paper}
        isVisible={open === 'style'}
        selectedTypes={open === 'style' ? findItems().map((item) => item.getType()) : []}
        onClose={restyle}
      />
      <MultiSelectCreateTasksDialog
        paper={paper}
        type="selection"
        isVisible={open === 'tasks'}
        onClose={createTasks}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    ...column.text,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    minHeight: 48,
  },
})
