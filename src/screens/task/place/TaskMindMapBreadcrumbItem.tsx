import { type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import { useTranslation } from '../../../i18n/useTranslation'
import { isMapLoaded } from '../../../models/maps/loadMap'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { CircleIconButton } from '../../../ui/buttons/CircleIconButton'
import { space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'
import { LinkPaperItemPicker } from '../../../ui/pickers/LinkPaperItemPicker'
import { LinkPaperPicker } from '../../../ui/pickers/LinkPaperPicker'
import { useLinkableBranches } from '../../../ui/pickers/linkChoices'
import type { Picker } from '../../../ui/pickers/Picker'
import { hasBranchRight, mayEditBranch } from '../../../ui/rights/branchRights'
import { Toast } from '../../../ui/widgets/Toast'
import { TaskSection } from '../info/TaskSection'
import { type MapLink, useMapLink } from './useMapLink'

export interface TaskMindMapBreadcrumbItemHandle {
  /** Opens the list of mind maps. */
  chooseMap(): void
}

interface TaskMindMapBreadcrumbItemProps extends MapLink {
  /** What can be chosen from. */
  papers: readonly PaperModel[]
  /** The task's board belongs to this map, so that the task can't be linked to another one instead. */
  isOfBoard?: boolean
  ref?: Ref<TaskMindMapBreadcrumbItemHandle>
}

/** One mind map that a task belongs to, with the branch that links it. */
export function TaskMindMapBreadcrumbItem(props: TaskMindMapBreadcrumbItemProps) {
  const { papers, isOfBoard = false, ref, ...link } = props
  const { paperId, branch, navigation } = link
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const { shown, isLoading, load, loadOrTell, chooseMap, chooseBranch } = useMapLink(link)
  const shownId = shown.paperId
  const paperItems = useLinkableBranches(shownId)
  const maps = useRef<Picker<string | null>>(null)
  useImperativeHandle(ref, () => ({ chooseMap: () => maps.current?.onOpenPicker() }), [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: later the user chooses what to load
  useEffect(() => void load(paperId), [])

  useForceRender(entityManager.getCollection('PAPER').get(paperId), 'change:permissions')
  const surroundings = { entityManager, navigation, t }
  const touched = branch ? [branch] : paperId ? paperItems : []
  const mayEdit =
    touched.length === 0 ||
    touched.some((each) =>
      hasBranchRight(each, 'update/linkedEntities', surroundings.entityManager),
    )
  const isReady = shownId !== null && isMapLoaded(shownId, entityManager)

  const tellWhy = () => {
    const [first] = touched
    if (!mayEdit && first) mayEditBranch(first, 'update/linkedEntities', surroundings)
    else if (isOfBoard) Toast.show(t('The Task Board of this task belongs to this Mind Map.'))
  }
  const makeReady = () => {
    if (!mayEdit) tellWhy()
    else if (!shownId) maps.current?.onOpenPicker()
    else if (!isLoading) void loadOrTell(shownId)
  }
  return (
    <TaskSection icon="sidebar_mind_maps">
      <View style={styles.picker}>
        <LinkPaperPicker
          ref={maps}
          papers={papers}
          selectedValue={shownId}
          enabled={mayEdit && !isOfBoard}
          onDisabledPress={tellWhy}
          onValueChange={(id) => void chooseMap(id)}
        />
      </View>
      <View style={styles.picker}>
        <LinkPaperItemPicker
          paperItems={paperItems}
          selectedValue={shown.branchId}
          showBlankOption={isOfBoard}
          enabled={mayEdit && isReady}
          loading={isLoading}
          onDisabledPress={makeReady}
          onValueChange={chooseBranch}
        />
      </View>
      <CircleIconButton
        label={t('Open Mind Map')}
        iconName="arrow_right"
        iconColor={colors.primaryVariant}
        disabled={!shownId}
        onPress={() => {
          if (shownId) navigation.navigate(getEntityRoute('Paper', shownId))
        }}
      />
    </TaskSection>
  )
}

const styles = StyleSheet.create({ picker: { flex: 1, paddingEnd: space.part } })
