import type { GroupRecord, TaskRecord } from '../entities/records'
import { describeBoard, describeGroup } from '../feed/boardEvents'
import type { FeedEvent } from '../feed/FeedEvent'
import { addTask, type TaskRow } from './createTask'
import { type Demo, demoId } from './Demo'
import { addDocument, type DocumentRow, documentId, toPersonKey } from './documents'
import { addFeedItem } from './feedItem'
import { taskId } from './taskId'

interface CategoryRow {
  name: string
  /** Number of one of the twelve colour styles. */
  style: number
  archived?: boolean
  tasks?: TaskRow[]
  categories?: Omit<CategoryRow, 'style'>[]
}

export interface BoardRow extends DocumentRow {
  categories: CategoryRow[]
  /** Tasks in no category. */
  tasks?: TaskRow[]
  /** Pairs of task names: the second waits for the first. */
  dependencies?: [string, string][]
}

const STEP = 1024

export function addBoard(demo: Demo, board: BoardRow): void {
  const { key, categories, tasks = [], dependencies = [] } = board
  const document = addDocument(demo, 'PROJECT', {
    ...board,
    more: { defaultView: 'WORKFLOW', allowWorkflowSubCategories: true, ...board.more },
  })
  const tell = (event: FeedEvent) => {
    const [by, at] = [document.ownerUserId, document.createdAt]
    addFeedItem(demo, { projectId: document._id }, [by, at], event)
  }
  const { store } = demo.context
  const events = describeBoard(store, { ...document, members: [] }, document)
  for (const event of [...describeBoard(store, null, document), ...events]) tell(event)
  let place = 0
  const addTasks = (rows: TaskRow[], groupId: string | null) => {
    for (const row of rows) {
      const task = { by: toPersonKey(board.members[0] ?? 'ellen'), ...row }
      addTask(demo, key, task, { projectId: document._id, groupId, place: place++ * STEP })
    }
  }
  let column = 0
  const addCategory = (row: CategoryRow, parentId: string | null) => {
    const group = demo.add('GROUP', {
      _id: demoId(`category ${key} ${row.name}`),
      createdAt: document.createdAt,
      createdBy: document.ownerUserId,
      name: row.name,
      projectId: document._id,
      parentId,
      style: `STYLE_${row.style}`,
      archived: row.archived === true,
      archivedAt: row.archived ? demo.ago(9) : null,
      archivedBy: row.archived ? document.ownerUserId : null,
      position: null,
      listPosition: column++ * STEP,
    }) as GroupRecord
    for (const event of describeGroup(null, group)) tell(event)
    addTasks(row.tasks ?? [], group._id)
    for (const child of row.categories ?? []) addCategory({ ...child, style: row.style }, group._id)
  }
  for (const category of categories) addCategory(category, null)
  addTasks(tasks, null)
  for (const [first, second] of dependencies) addDependency(demo, key, first, second)
}

function addDependency(demo: Demo, board: string, first: string, second: string): void {
  const { store } = demo.context
  const task = store.get('TASK', taskId(board, first)) as TaskRecord
  demo.add('DEPENDENCY', {
    _id: demoId(`dependency ${board} ${first} ${second}`),
    createdBy: task.createdBy,
    projectId: documentId(board),
    predecessorTaskId: task._id,
    successorTaskId: taskId(board, second),
  })
}
