import type { TaskModel } from '../../../src/models/tasks/TaskModel'
import { nextTurn } from '../../../src/platform/turn'
import { BoardRepository } from '../../../src/ui/board/BoardRepository'
import type {
  BoardCategory,
  BoardColumnData,
  BoardDragEndEvent,
  BoardRow,
} from '../../../src/ui/board/boardTypes'
import { getTaskId, store } from './store'

/** Ids of tasks by what their column or sub-category stands for. */
export type Blocks = Record<string, string[]>

/** The first tasks of a column. */
export const listCards = (column: string, count: number) =>
  Array.from({ length: count }, (_, index) => getTaskId(column, index))

/** How often each card was drawn. */
const drawings: Record<string, number> = {}

declare global {
  /** For tests, which edit them as others would. */
  var boardCards: BoardCards | undefined
}

/** The cards of a board that several people edit at once. It stores what is dropped, as screens do. */
export class BoardCards {
  readonly repository = new BoardRepository()
  readonly drawings = drawings
  /** The last drop, for tests. */
  lastDrop = ''
  private isDue = false

  constructor(
    public blocks: Blocks,
    private readonly makeColumns: (cards: BoardCards) => BoardColumnData[],
  ) {
    this.repository.update(makeColumns(this))
  }

  getRows(block: string, more: Partial<BoardRow> = {}): BoardRow[] {
    return (this.blocks[block] ?? []).map((id) => ({ id, task: getTask(id), ...more }))
  }

  readonly drop = ({ draggedItem, ...event }: BoardDragEndEvent): void => {
    const { srcId, targetId, previousItemId, nextItemId } = event
    const id = String(draggedItem.id())
    this.lastDrop = `${id}: ${srcId} to ${targetId}, ${previousItemId} – ${nextItemId}`
    const block = targetId ?? 'None'
    const others = (this.blocks[block] ?? []).filter((each) => each !== id)
    const before = others.indexOf(String(previousItemId))
    const after = others.indexOf(String(nextItemId))
    this.move(id, block, before >= 0 ? before + 1 : after >= 0 ? after : others.length)
  }

  /** What others do too. A block without the card at that position gets it as its last one. */
  move(id: string, block: string, position: number): void {
    this.remove(id)
    this.blocks[block] = (this.blocks[block] ?? []).toSpliced(position, 0, id)
  }

  remove(id: string): void {
    this.blocks = Object.fromEntries(
      Object.entries(this.blocks).map(([name, ids]) => [name, ids.filter((each) => each !== id)]),
    )
    this.updateSoon()
  }

  rename(id: string, name: string): void {
    getTask(id)?.set('name', name)
    this.updateSoon()
  }

  /** All changes of one turn bring one update. */
  private updateSoon(): void {
    if (this.isDue) return
    this.isDue = true
    nextTurn(() => {
      this.isDue = false
      this.repository.update(this.makeColumns(this))
    })
  }
}

const watched = new Set<string>()

/** Cards read the notes of their task each time they are drawn, and nobody else does. */
function getTask(id: string): TaskModel | undefined {
  const task = store.getCollection('TASK').get(id)
  if (!task || watched.has(id)) return task
  watched.add(id)
  const { get } = task
  task.get = function read(this: TaskModel, name: never) {
    if (name === 'notes') drawings[id] = (drawings[id] ?? 0) + 1
    return get.call(this, name)
  } as typeof get
  return task
}

/** Categories as screens hand them over. */
export function getCategory(id: string, level: number): BoardCategory {
  const group = store.getCollection('GROUP').get(id)
  if (!group) throw new Error(`No category ${id}`)
  return Object.assign(group, { level })
}
