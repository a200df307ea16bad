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
import { DocumentListPage } from '../../../ui/documents/lists/DocumentListPage'
import type { DocumentView } from '../../../ui/documents/lists/documentViews'
import { useDocuments } from '../../../ui/documents/lists/useDocuments'
import { activeMaps, findMapList } from './mapLists'
import { NoPapers } from './NoPapers'
import { PaperListItem } from './PaperListItem'
import { useMapChoices } from './useMapChoices'

function getPapers(entityManager: EntityManager, user: UserModel, view: DocumentView) {
  const papers = entityManager.getCollection('PAPER')
  if (view === 'ARCHIVED') return papers.getArchivedPapers()
  if (view === 'TEMPLATES') return papers.getTemplatePapers(entityManager)
  return papers.getActivePapers(user)
}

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
