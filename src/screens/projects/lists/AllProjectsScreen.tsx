import { useCallback, useEffect } from 'react'
import { type GestureResponderEvent, Text } from 'react-native'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import { Trans } from '../../../i18n/Trans'
import { useTranslation } from '../../../i18n/useTranslation'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { storeOrder } from '../../../models/documents/documentOrders'
import { markAsSeen } from '../../../models/people/markAsSeen'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { DocumentListPage } from '../../../ui/documents/lists/DocumentListPage'
import { DocumentRow } from '../../../ui/documents/lists/DocumentRow'
import type { DocumentView } from '../../../ui/documents/lists/documentViews'
import {
  CreateLink,
  EmptyList,
  emptyText,
  NoTemplates,
} from '../../../ui/documents/lists/EmptyList'
import { type GetDocuments, useDocuments } from '../../../ui/documents/lists/useDocuments'
import { useListChoices } from '../../../ui/documents/lists/useListChoices'
import { requestProjectStats } from './requestProjectStats'

/** The user's task boards, in an order of their own if they like. */
export function AllProjectsScreen({ navigation }: ScreenProps<'AllProjects'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const choices = useListChoices()
  const { view, sortBy, sortDirection } = choices
  const projects = useDocuments('PROJECT', getProjects, choices)

  useEffect(() => markAsSeen(entityManager, ['ANDROID_FIRST_LOAD']), [entityManager])
  useEffect(() => {
    const { user } = entityManager
    if (!user) return
    const { models } = getProjects(entityManager, user, view)
    return requestProjectStats(entityManager.getAPI(), models)
  }, [entityManager, view])

  const onPressNewProject = () =>
    navigation.navigate(
      view === 'TEMPLATES'
        ? { routeName: 'NewProject', params: { projectType: 'TEMPLATE' } }
        : { routeName: 'NewProject' },
    )
  const isSortable = sortBy === 'custom' && view === 'ACTIVE'
  const renderRow = useCallback(
    (project: ProjectModel, drag: (event?: GestureResponderEvent) => void) => (
      <TaskBoardListItem
        project={project}
        projectsType={view}
        onPress={(id) => navigation.navigate(getEntityRoute('Project', id))}
        onLongPress={drag}
        showDraggable={isSortable}
      />
    ),
    [navigation, view, isSortable],
  )
  return (
    <DocumentListPage
      title={t('Task Boards')}
      navigation={navigation}
      choices={choices}
      documents={projects}
      renderRow={renderRow}
      isSortable={isSortable}
      onSort={(sorted) => storeOrder(sorted, sortDirection, entityManager)}
      empty={<NoProjects view={view} onPressNewProject={onPressNewProject} />}
      action={
        view === 'ARCHIVED'
          ? undefined
          : {
              label: view === 'TEMPLATES' ? t('New Template') : t('New Task Board'),
              onPress: onPressNewProject,
            }
      }
    />
  )
}

const getProjects: GetDocuments<ProjectModel> = (entityManager, user, view) => {
  const projects = entityManager.getCollection('PROJECT')
  if (view === 'ARCHIVED') return projects.getArchivedProjects()
  if (view === 'TEMPLATES') return projects.getTemplateProjects(entityManager, ['TEMPLATE'])
  return projects.getActiveProjects(user)
}

interface TaskBoardListItemProps {
  project: ProjectModel
  /** The view that lists it. */
  projectsType: DocumentView
  onPress: (projectId: string) => void
  /** Lifts the row by its handle. */
  onLongPress: (event: GestureResponderEvent) => void
  showDraggable: boolean
}

/** A task board in the list of them. */
function TaskBoardListItem({
  project,
  projectsType,
  onPress,
  onLongPress,
  showDraggable,
}: TaskBoardListItemProps) {
  return (
    <DocumentRow
      document={project}
      view={projectsType}
      onOpen={() => onPress(project.id)}
      settings={getEntityRoute('ProjectDetails', project.id)}
      onDrag={showDraggable ? onLongPress : undefined}
    />
  )
}

function NoProjects({
  view,
  onPressNewProject,
}: {
  view: DocumentView
  onPressNewProject: () => void
}) {
  const { t } = useTranslation()
  if (view === 'ARCHIVED') {
    return (
      <EmptyList icon="archive" title={t('No archived Task Boards')}>
        <Text style={emptyText}>
          {t('Archive Task Boards when you are finished working on them.')}
        </Text>
      </EmptyList>
    )
  }
  if (view === 'TEMPLATES') return <NoTemplates onCreate={onPressNewProject} />
  return (
    <EmptyList icon="sidebar_task_board" title={t('No active Task Boards')}>
      <Text style={emptyText}>
        <Trans>
          <CreateLink onPress={onPressNewProject}>Create a Task Board</CreateLink>
          {' to start managing your workload.'}
        </Trans>
      </Text>
    </EmptyList>
  )
}
