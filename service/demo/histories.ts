import type { TaskRecord } from '../entities/records'
import { type Demo, demoId, userId } from './Demo'
import { documentId } from './documents'
import { addTaskChanges, type ChangeRow } from './taskHistory'
import { taskId } from './taskId'

/** What people did to two tasks: one has seen every kind of change, the other moved along. */
export function addHistories(demo: Demo): void {
  const { store } = demo.context
  const chair = store.get('TASK', taskId('autumn', 'Sketch the reading chair')) as TaskRecord
  const [seat] = chair.subtasks
  const isSeat = ({ _id }: { _id: string }) => _id === seat?._id
  const legs = chair.subtasks.map((each) => (isSeat(each) ? { ...each, name: 'Seat' } : each))
  const open = legs.map((each) => ({ ...each, status: 'NOT_STARTED' as const }))
  const fair = {
    _id: demoId('date fair'),
    notes: 'Design fair',
    startAt: demo.date(5),
    endAt: null,
  }
  const rows: ChangeRow[] = [
    ['ellen', 280, { name: 'Reading chair' }],
    ['ellen', 279, { assigned: [] }],
    ['aiko', 260, { groupId: demoId('category autumn Design') }],
    ['aiko', 258, { size: 'MEDIUM' }],
    ['priya', 230, { tags: [] }, { tags: ['new idea'] }],
    ['priya', 229, { tags: ['new idea'] }],
    ['ellen', 200, { startAt: null }],
    ['ellen', 199.9, { dueAt: demo.date(-1) }],
    ['aiko', 170, { subtasks: [] }, { subtasks: open }],
    ['aiko', 120, { subtasks: open }, { subtasks: legs }],
    ['aiko', 119, { subtasks: legs }],
    ['aiko', 96, { status: 'NOT_STARTED', percentComplete: 0 }, { percentComplete: 0 }],
    ['aiko', 72, { percentComplete: 20 }],
    ['tomas', 70, { importance: 'HIGH' }],
    ['priya', 60, { urgency: 'HIGH' }],
    ['aiko', 50, { zones: {} }, { zones: { [userId('aiko')]: { zone: 'NOW', listPosition: 0 } } }],
    ['aiko', 33, { coverImage: null }],
    ['ellen', 32, { importantDates: [] }, { importantDates: [fair] }],
    ['ellen', 31, { importantDates: [fair] }],
    ['aiko', 30.5, { tinymceNotes: null }],
    ['ellen', 12, { projectId: documentId('next-year') }],
  ]
  addTaskChanges(demo, chair, rows)

  for (const name of ['Lay out all pages', 'Two people read everything']) {
    const task = store.get('TASK', taskId('catalogue schedule', name)) as TaskRecord
    addTaskChanges(demo, task, [['aiko', 29, { startAt: demo.date(9), dueAt: demo.date(21) }]])
  }
}
