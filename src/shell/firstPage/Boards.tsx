import { useEffect } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { Controller } from '../../app/controller/Controller'
import { EventBus } from '../../app/eventBus'
import type { EntityManager } from '../../entities/EntityManager'
import { useTranslation } from '../../i18n/useTranslation'
import type { ProjectModel } from '../../models/ProjectModel'
import type { TaskModel } from '../../models/TaskModel'
import { colours, shared } from './styles'
import { TaskRow } from './TaskRow'
import { useRedrawOn } from './useRedrawOn'

const STATE_EVENTS = ['app:syncing', 'app:online', 'app:offline', 'app:network']
const LIST_EVENTS = ['add', 'remove', 'change:name', 'change:projectId']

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
  useRedrawOn(EventBus, STATE_EVENTS)
  const userId = controller.getUser()?.id ?? ''
  const count = controller.outboundMessageManager?.countUnsentMessages(userId) ?? 0
  return (
    <Text role="status" style={styles.quiet}>
      {t(controller.isOnline ? 'Online' : 'Offline')}
      {count > 0 && ` · ${t('{{count}} changes to send', { count })}`}
    </Text>
  )
}

type BoardProps = { board: ProjectModel; tasks: TaskModel[]; entityManager: EntityManager }

function Board({ board, tasks, entityManager }: BoardProps) {
  const { t } = useTranslation()
  return (
    <View role="group" aria-label={board.get('name')} style={shared.card}>
      <View style={styles.row}>
        <Text role="heading" aria-level={2} style={styles.boardName}>
          {board.get('name')}
        </Text>
        <Text style={styles.quiet}>{t('{{count}} tasks', { count: tasks.length })}</Text>
      </View>
      {tasks.map((task) => (
        <TaskRow key={task.id} task={task} entityManager={entityManager} />
      ))}
    </View>
  )
}

export function Boards({ controller }: { controller: Controller }) {
  const { t } = useTranslation()
  const entityManager = controller.entityManager as EntityManager
  const projects = entityManager.getCollection('PROJECT')
  const allTasks = entityManager.getCollection('TASK')
  useRedrawOn(projects ?? EventBus, LIST_EVENTS)
  useRedrawOn(allTasks ?? EventBus, LIST_EVENTS)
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
          <Text role="heading" style={shared.title}>
            {entityManager.user?.get('fullname')}
          </Text>
          <SyncState controller={controller} />
        </View>
        <Pressable role="button" onPress={() => EventBus.trigger('auth/logout')} hitSlop={8}>
          <Text style={styles.link}>{t('Sign out')}</Text>
        </Pressable>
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
  boardName: { flex: 1, color: colours.text, fontSize: 18, fontWeight: '600' },
  quiet: { color: colours.quiet, fontSize: 14 },
  link: { color: colours.accent, fontSize: 16, fontWeight: '600' },
})
