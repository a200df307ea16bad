import { useCallback } from 'react'
import { getEntityRoute } from '../../app/routes/entityRoutes'
import { useTranslation } from '../../i18n/useTranslation'
import type { ProjectBoardModel } from '../../models/whiteboards/ProjectBoardModel'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { DocumentListPage } from '../../ui/documents/lists/DocumentListPage'
import { DocumentRow } from '../../ui/documents/lists/DocumentRow'
import type { DocumentView } from '../../ui/documents/lists/documentViews'
import { EmptyList, NoTemplates } from '../../ui/documents/lists/EmptyList'
import { type GetDocuments, useDocuments } from '../../ui/documents/lists/useDocuments'
import { useListChoices } from '../../ui/documents/lists/useListChoices'

/** The user's whiteboards. */
export function AllWhiteboardsScreen({ navigation }: ScreenProps<'AllWhiteboards'>) {
  const { t } = useTranslation()
  const choices = useListChoices()
  const whiteboards = useDocuments('PROJECT_BOARD', getWhiteboards, choices)
  const { view } = choices
  const handleCreateBoard = () => navigation.navigate({ routeName: 'NewWhiteboard' })
  const renderRow = useCallback(
    (whiteboard: ProjectBoardModel) => (
      <ProjectListItem
        whiteboard={whiteboard}
        whiteboardType={view}
        onPress={(id) => navigation.navigate(getEntityRoute('Whiteboard', id))}
      />
    ),
    [navigation, view],
  )
  return (
    <DocumentListPage
      title={t('Boards')}
      navigation={navigation}
      choices={choices}
      documents={whiteboards}
      renderRow={renderRow}
      empty={<NoWhiteboards view={view} onCreate={handleCreateBoard} />}
      action={{ label: t('Create a Whiteboard'), onPress: handleCreateBoard }}
    />
  )
}

const getWhiteboards: GetDocuments<ProjectBoardModel> = (entityManager, user, view) => {
  const whiteboards = entityManager.getCollection('PROJECT_BOARD')
  if (view === 'ARCHIVED') return whiteboards.getArchivedProjectBoards()
  if (view === 'TEMPLATES') return whiteboards.getTemplateProjectBoards(entityManager, ['TEMPLATE'])
  return whiteboards.getActiveProjectBoards(user)
}

interface ProjectListItemProps {
  whiteboard: ProjectBoardModel
  /** The view that lists it. */
  whiteboardType: DocumentView
  onPress: (whiteboardId: string) => void
}

/** A whiteboard in the list of them. */
function ProjectListItem({ whiteboard, whiteboardType, onPress }: ProjectListItemProps) {
  return (
    <DocumentRow
      document={whiteboard}
      view={whiteboardType}
      onOpen={() => onPress(whiteboard.id)}
      settings={getEntityRoute('WhiteboardSettings', whiteboard.id)}
    />
  )
}

function NoWhiteboards({ view, onCreate }: { view: DocumentView; onCreate: () => void }) {
  const { t } = useTranslation()
  if (view === 'TEMPLATES') return <NoTemplates onCreate={onCreate} />
  return view === 'ARCHIVED' ? (
    <EmptyList icon="archive" title={t('No archived Whiteboards')} />
  ) : (
    <EmptyList icon="sidebar_task_board" title={t('No active Whiteboards')} />
  )
}
