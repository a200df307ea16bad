import { type RefObject, useEffect, useMemo, useRef, useState } from 'react'
import { StatusBar, StyleSheet, type View } from 'react-native'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import { useTranslation } from '../../../i18n/useTranslation'
import { PaperActions } from '../../../layout/engine/PaperActions'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useIsFocused } from '../../../shell/navigation/useIsFocused'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { BoardReadOnlyMessage } from '../../../ui/documents/BoardReadOnlyMessage'
import { Inert } from '../../../ui/kit/Inert'
import { useBackButton } from '../../../ui/kit/screen/useBackButton'
import { useIsWide } from '../../../ui/kit/window/useIsWide'
import { ScreenPage } from '../../../ui/page/ScreenPage'
import { useFullscreen } from '../../../ui/page/useFullscreen'
import { isVisitorOf, mayOnlyRead } from '../../../ui/rights/documentRights'
import { getOpenDocumentTag } from '../../../ui/topbar/getDocumentTag'
import { AppLanguagePicker } from '../../auth/AppLanguagePicker'
import { PaperActionsContext } from '../PaperActionsContext'
import { SelectionPill } from '../SelectionPill'
import { deleteMap } from '../settings/mapActions'
import { PaperInitialStyleDialog, useNewIdea } from '../styles/PaperInitialStyleDialog'
import { toggleSelected, useSelection } from '../useSelection'
import { AddBranchDialog } from './AddBranchDialog'
import { useWayToBranch } from './canvas/useWayToBranch'
import { FirstSteps } from './FirstSteps'
import { getMapMenu } from './getMapMenu'
import { MapGuide, useHasSeenGuide } from './MindMapOnboarding'
import { noteMapOpening } from './noteMapOpening'
import { type MiniMapHandle, PaperMiniMap } from './PaperMiniMap'
import { PaperNotice } from './PaperNotice'
import { tellOfCut } from './tellOfCut'
import { PaperToolbar } from './tools/PaperToolbar'
import { useActiveBranch } from './useActiveBranch'
import { useAddBranch } from './useAddBranch'
import { useIdeaBankNews } from './useIdeaBankNews'
import { AnonUserAuthenticationButtons } from './visitors/AnonUserAuthenticationButtons'
import { VisitorName } from './visitors/AnonUserNameDialog'

interface OpenMapProps extends ScreenProps<'Paper'> {
  paper: PaperModel
  /** The central one. */
  idea: PaperItemModel
  isDeleting: RefObject<boolean>
  /** Whether a visitor has been asked for their name. */
  hasAnswered: RefObject<boolean>
}

/** What the screen shows of the map itself. */
const SHOWN =
  'change:name change:themeId change:permissions change:members change:type change:archived change:visibility'

/** A map that the device holds, with all that stands around the drawing. */
export function OpenMap({
  navigation,
  params,
  screenProps,
  paper,
  idea,
  isDeleting,
  hasAnswered,
}: OpenMapProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const surroundings = { entityManager, navigation, t }
  const actions = useMemo(
    () => new PaperActions({ entityManager, paperId: paper.id }),
    [entityManager, paper.id],
  )
  const map = useRef<MiniMapHandle>(null)
  const { ids, isMultiSelect, clear } = useSelection(actions)
  const { activeId, setActiveId, target, show } = useActiveBranch(params.paperItemId, navigation)
  useIdeaBankNews(paper)
  const adding = useAddBranch({ paper, surroundings, onAdd: show })
  const isFocused = useIsFocused(navigation)
  const isWide = useIsWide()
  const [isFull, toggleFull] = useFullscreen(isFocused)
  const hasSeenGuide = useHasSeenGuide()
  const newIdea = useNewIdea(paper, idea)
  const [isChoosingLanguage, setIsChoosingLanguage] = useState(false)
  useForceRender(paper, SHOWN)
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useEffect(() => {
    noteMapOpening(paper, entityManager)
    tellOfCut(actions, t)
  }, [])
  useBackButton(isMultiSelect || activeId !== null || isFull, () => {
    if (isMultiSelect) clear()
    else if (activeId !== null) setActiveId(null)
    else toggleFull()
  })

  const isAnonymous = entityManager.user?.isAnonUser() === true
  const isVisitor = isVisitorOf(paper, entityManager)
  const isReadOnly = mayOnlyRead(paper, entityManager)
  const rightActions = getMapMenu(paper, surroundings, {
    cleanUp: () => map.current?.runLocalCleanup(),
    deleteMap: () =>
      deleteMap(paper, surroundings, isDeleting, {
        question: "Are you sure you want to delete '{{name}}?'",
        waitsForService: false,
      }),
    chooseLanguage: () => setIsChoosingLanguage(true),
  })
  const hasGuide = !hasSeenGuide && !isAnonymous
  return (
    <PaperActionsContext value={actions}>
      {isFull && isFocused && <StatusBar hidden />}
      <ScreenPage
        title={paper.getName()}
        width="window"
        isBarHidden={isFull}
        bar={{
          leftAction: isAnonymous ? null : 'BACK',
          tag: getOpenDocumentTag(paper, t),
          rightActions,
        }}
        top={
          <>
            <PaperToolbar
              showMapShortcut={false}
              paper={paper}
              enableMultiSelect={isMultiSelect}
              selectedItemIds={ids}
              onPressMultiSelect={() => actions.toggleMultiSelect(true)}
              fullscreen={isFull}
              onPressToggleFullscreen={toggleFull}
            />
            {isReadOnly && <BoardReadOnlyMessage entityType="PAPER" />}
            {paper.isRadialTheme() && (
              <PaperNotice
                message={
                  isWide
                    ? t('Radial View is not supported here')
                    : t('Radial View is not supported on Mobile')
                }
              />
            )}
          </>
        }
      >
        <Inert isInert={hasGuide} style={styles.map}>
          <PaperMiniMap
            ref={map}
            paper={paper}
            actions={actions}
            navigation={navigation}
            activeItemId={activeId}
            selectedItemIds={isMultiSelect ? ids : null}
            editable={!isVisitor && !isReadOnly}
            target={target}
            onPressAdd={(...place) => {
              setActiveId(place[0])
              adding.ask(...place)
            }}
            onPressGoTo={(paperItemId, tab, isRenaming) =>
              navigation.navigate({
                routeName: 'PaperItem',
                params: { paperItemId, tab, isRenaming },
              })
            }
            onPressPaperItem={setActiveId}
            onLongPressPaperItem={(id) => {
              // The finger may still be down when another screen has come.
              if (navigation.isFocused()) toggleSelected(id, actions)
            }}
            onOpenMap={(id) => navigation.navigate(getEntityRoute('Paper', id))}
          />
          <FirstSteps idea={idea} paper={paper} />
          {isMultiSelect && <MapSelection count={ids.length} onClear={clear} />}
        </Inert>
        {hasGuide && <MapGuide paperId={paper.id} />}
      </ScreenPage>
      {isAnonymous && !isFull && <AnonUserAuthenticationButtons paperId={paper.id} />}
      {isAnonymous && <VisitorName paper={paper} hasAnswered={hasAnswered} />}
      <PaperInitialStyleDialog
        isVisible={newIdea.isAsking && isFocused && (hasSeenGuide || isAnonymous)}
        onClose={newIdea.close}
        paper={paper}
        paperItem={idea}
        uploadManager={screenProps.uploadManager}
      />
      <AddBranchDialog isVisible={adding.isAsking} keepAs={adding.keepAs} onClose={adding.add} />
      <AppLanguagePicker
        isVisible={isChoosingLanguage}
        onClose={() => setIsChoosingLanguage(false)}
      />
    </PaperActionsContext>
  )
}

function MapSelection({ count, onClear }: { count: number; onClear: () => void }) {
  const { t } = useTranslation()
  const pill = useRef<View>(null)
  useWayToBranch(pill)
  return (
    <SelectionPill ref={pill} text={t('{{count}} ITEM SELECTED', { count })} onClear={onClear} />
  )
}

const styles = StyleSheet.create({ map: { flex: 1 } })
