import { useCallback, useState } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import type { EntityManager } from '../../../entities/EntityManager'
import { useTranslation } from '../../../i18n/useTranslation'
import { storeOrder } from '../../../models/documents/documentOrders'
import type { PaperModel } from '../../../models/maps/PaperModel'
import type { UserModel } from '../../../models/people/UserModel'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { DocumentListPage } from '../../../ui/documents/lists/DocumentListPage'
import { DocumentRow } from '../../../ui/documents/lists/DocumentRow'
import type { DocumentView } from '../../../ui/documents/lists/documentViews'
import { useDocuments } from '../../../ui/documents/lists/useDocuments'
import type { ListChoices } from '../../../ui/documents/lists/useListChoices'
import { useLinkedBoard } from '../../../ui/documents/useLinkedBoard'
import { Button } from '../../../ui/kit/Button'
import { getNavigation } from '../../../ui/kit/screen/navigation'
import { activeMaps, changeView, findMapList, type MapChoice } from './mapLists'
import { NoPapers } from './NoPapers'

/** The user's mind maps, in an order of their own if they like. Another parameter begins another list. */
export const AllPapersScreen = (screen: ScreenProps<'AllPapers'>) => (
  <Papers key={screen.params.paperType} {...screen} />
)

function Papers({ navigation, params }: ScreenProps<'AllPapers'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const choices = useMapChoices(params.paperType)
  const { view, sortBy, sortDirection } = choices
  const [searchText, setSearchText] = useState('')
  const searchTerm = searchText.trim()
  const getFoundPapers = useCallback(
    (...[store, user, shown]: Parameters<typeof getPapers>) => {
      const papers = getPapers(store, user, shown)
      return searchTerm === '' ? papers : papers.filterByName(searchTerm)
    },
    [searchTerm],
  )
  const papers = useDocuments('PAPER', getFoundPapers, choices)
  const list = findMapList(view)

  const onPressNewPaper = () => {
    const paperType = view === 'ACTIVE' ? 'NORMAL' : 'TEMPLATE'
    const to = {
      routeName: 'NewPaper',
      key: `NewPaper-${paperType}`,
      params: { paperType },
    } as const
    requestAnimationFrame(() => navigation.navigate(to))
  }
  const isSortable = sortBy === 'custom' && searchText === ''
  const renderRow = useCallback(
    (paper: PaperModel, drag: (event?: GestureResponderEvent) => void) => (
      <PaperListItem
        paper={paper}
        paperType={view}
        onPress={(id) => navigation.navigate(getEntityRoute('Paper', id))}
        onLongPress={drag}
        dragDisabled={!isSortable}
      />
    ),
    [navigation, view, isSortable],
  )
  return (
    <DocumentListPage
      title={list ? t(list.title) : ''}
      navigation={navigation}
      choices={choices}
      sorts={(list ?? activeMaps).sorts}
      search={{
        text: searchText,
        placeholder: t((list ?? activeMaps).searchPlaceholder),
        onChange: setSearchText,
      }}
      documents={papers}
      renderRow={renderRow}
      isSortable={isSortable}
      onSort={(sorted) => storeOrder(sorted, sortDirection, entityManager)}
      empty={<NoPapers view={view} searchTerm={searchTerm} onPressNewPaper={onPressNewPaper} />}
      action={
        list && view !== 'ARCHIVED'
          ? {
              label: view === 'TEMPLATES' ? t('New Template') : t('New Mind Map'),
              onPress: onPressNewPaper,
            }
          : undefined
      }
    />
  )
}

const USUAL: MapChoice = { view: 'ACTIVE', sortBy: 'custom', sortDirection: 'asc' }

/** What the user wants to see in the list of mind maps, until the screen is left. */
function useMapChoices(firstView: DocumentView): ListChoices {
  const [choice, setChoice] = useState(() => changeView(USUAL, firstView))
  return {
    ...choice,
    onChangeView: (view) => setChoice((now) => changeView(now, view)),
    onChangeSortBy: (sortBy) => setChoice((now) => ({ ...now, sortBy })),
    onToggleDirection: () =>
      setChoice((now) => ({ ...now, sortDirection: now.sortDirection === 'asc' ? 'desc' : 'asc' })),
  }
}

function getPapers(entityManager: EntityManager, user: UserModel, view: DocumentView) {
  const papers = entityManager.getCollection('PAPER')
  if (view === 'ARCHIVED') return papers.getArchivedPapers()
  if (view === 'TEMPLATES') return papers.getTemplatePapers(entityManager)
  return papers.getActivePapers(user)
}

interface PaperListItemProps {
  paper: PaperModel
  /** The view that lists it. */
  paperType: DocumentView
  onPress: (paperId: string) => void
  /** Lifts the row by its handle. */
  onLongPress: (event: GestureResponderEvent) => void
  dragDisabled?: boolean
}

/** A mind map in the list of them. */
function PaperListItem({
  paper,
  paperType,
  onPress,
  onLongPress,
  dragDisabled = false,
}: PaperListItemProps) {
  const { t } = useTranslation()
  useForceRender(paper, 'change:members change:type')
  const { linkedBoard, isMember } = useLinkedBoard(paper)
  return (
    <DocumentRow
      document={paper}
      view={paperType}
      onOpen={() => requestAnimationFrame(() => onPress(paper.id))}
      openLabel={linkedBoard && t('Open mind map')}
      actions={
        linkedBoard &&
        isMember && <Button label={t('Open Tasks')} onPress={() => openTasks(linkedBoard.id)} />
      }
      settings={paper.isOfService() ? undefined : getEntityRoute('PaperSettings', paper.id)}
      onDrag={dragDisabled ? undefined : onLongPress}
    />
  )
}

const openTasks = (boardId: string) =>
  requestAnimationFrame(() => getNavigation()?.navigate(getEntityRoute('Project', boardId)))
