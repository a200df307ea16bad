import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { Controller } from '../../app/controller/Controller'
import { EventBus } from '../../app/eventBus'
import type { EntityManager } from '../../entities/EntityManager'
import { useTranslation } from '../../i18n/useTranslation'
import type { ProjectModel } from '../../models/ProjectModel'
import type { TaskModel } from '../../models/TaskModel'
import { useForceRender } from '../../ui/base/useForceRender'
import { Button } from '../../ui/kit/Button'
import { Card } from '../../ui/kit/Card'
import { ListHeader } from '../../ui/kit/ListHeader'
import { typography } from '../../ui/kit/typography'
import { TaskRow } from './TaskRow'

const LIST_EVENTS = 'add remove change:name change:projectId'

/** Fetches what the boards hold, one after another. */
function loadContents(entityManager: EntityManager, boards: ProjectModel[]): void {
  const [board, ...others] = boards
  if (!board) return
  const next = () => loadContents(entityManager, others)
  const success = () => entityManager.setProjectLoaded(board, true, next)
  entityManager.retrieveEntity({
    type: 'PROJECT',
    id: board.id,
    force: true,
    success,
    error: next,
  })
}

function SyncState({ controller }: { controller: Controller }) {
  const { t } = useTranslation()
  useForceRender(EventBus, 'app:syncing app:online app:offline app:network')
  const userId = controller.getUser()?.id ?? ''
  const count = controller.outboundMessageManager?.countUnsentMessages(userId) ?? 0
  return (
    <Text role="status" style={typography.body2}>
      {t(controller.isOnline ? 'Online' : 'Offline')}
      {count > 0 && ` · ${t('{{count}} changes to send', { count })}`}
    </Text>
  )
}

type BoardProps = { board: ProjectModel; tasks: TaskModel[]; entityManager: EntityManager }

function Board({ board, tasks, entityManager }: BoardProps) {
  const { t } = useTranslation()
  const name = board.get('name')
  return (
    <Card style={styles.board}>
      <View role="group" aria-label={name}>
        <ListHeader title={name} right={t('{{count}} tasks', { count: tasks.length })} />
        {tasks.map((task) => (
          <TaskRow key={task.id} task={task} entityManager={entityManager} />
        ))}
      </View>
    </Card>
  )
}

export function Boards({ controller }: { controller: Controller }) {
  const { t } = useTranslation()
  const entityManager = controller.entityManager as EntityManager
  const projects = entityManager.getCollection('PROJECT')
  const allTasks = entityManager.getCollection('TASK')
  useForceRender(projects, LIST_EVENTS)
  useForceRender(allTasks, LIST_EVENTS)
  useEffect(() => {
    loadContents(
      entityManager,
      (projects?.models ?? []).filter((board) => !board.loaded),
    )
  }, [entityManager, projects])

  const tasks = allTasks?.groupBy((task) => task.get('projectId') ?? '')
  return (
    <View style={styles.list}>
      <View style={styles.row}>
        <View style={styles.grow}>
          <Text role="heading" style={typography.headline}>
            {entityManager.user?.get('fullname')}
          </Text>
          <SyncState controller={controller} />
        </View>
        <Button label={t('Sign out')} onPress={() => EventBus.trigger('auth/logout')} />
      </View>
      {projects
        ?.sortBy((board) => board.get('name').toLowerCase())
        .map((board) => (
          <Board
            key={board.id}
            board={board}
            tasks={tasks?.get(board.id) ?? []}
            entityManager={entityManager}
          />
        ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1, gap: 4 },
  board: { paddingHorizontal: 0, paddingVertical: 8 },
})
