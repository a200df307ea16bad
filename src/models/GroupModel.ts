import type { CommonAttributes } from '../entities/BaseModel'
import { BaseModel } from '../entities/BaseModel'
import { enumeration } from './enumeration'

const Styles = enumeration(
  'STYLE_1',
  'STYLE_2',
  'STYLE_3',
  'STYLE_4',
  'STYLE_5',
  'STYLE_6',
  'STYLE_7',
  'STYLE_8',
  'STYLE_9',
  'STYLE_10',
  'STYLE_11',
  'STYLE_12',
)

export type GroupAttributes = CommonAttributes & {
  name: string
  projectId: string | null
  parentId: string | null
  style: keyof typeof Styles
  archived: boolean
  archivedAt: string | null
  archivedBy: string | null
  /** Where the category lies on the board's canvas, as that view writes it. */
  position: unknown
  listPosition?: number | null
  createdBy?: string
}

/** A category of a task board, which may hold sub-categories. */
export class GroupModel extends BaseModel<GroupAttributes> {
  static readonly Styles = Styles

  static override readonly entityType = 'GROUP'

  static override readonly defaultValues = {
    name: '',
    projectId: null,
    parentId: null,
    style: Styles.STYLE_1,
    archived: false,
    archivedAt: null,
    archivedBy: null,
    position: null,
  }

  hasParent(): boolean {
    return this.has('parentId')
  }
}
