import type { ProjectBoardItemType } from '../../src/models/whiteboards/whiteboardItemAttributes'
import { onlySeen } from '../../src/models/whiteboards/whiteboardItemKinds'
import type { BoardItemRecord } from '../entities/records'
import { getPictureUrl } from '../pictures/getPicture'
import { type CommentRow, createComments, createReactions } from './comments'
import { type Demo, demoId, userId } from './Demo'
import { addDocument, type DocumentRow, toPersonKey } from './documents'
import { createFile } from './files'
import type { PersonKey } from './team'

export interface ItemRow {
  key: string
  type: ProjectBoardItemType
  text?: string
  /** Of the whole text, as clients name them. */
  styles?: string[]
  x?: number
  y?: number
  width?: number
  height?: number
  /** The key of the section, list or collection that holds it. */
  parent?: string
  /** Name of its picture, or of what was drawn there. */
  picture?: string
  file?: string
  link?: { url: string; title: string; description?: string }
  comments?: CommentRow[]
  votes?: PersonKey[]
  more?: Partial<BoardItemRecord>
}

export interface WhiteboardRow extends DocumentRow {
  items: ItemRow[]
}

/** Null for kinds whose rows each have a size of their own, or none. */
const sizes: Readonly<Record<ProjectBoardItemType, [width: number, height: number] | null>> = {
  note: [180, 180],
  text: [260, 60],
  list: [260, 220],
  section: [760, 520],
  image: [320, 180],
  link: [146, 198],
  attachment: [146, 198],
  flowchart: [272, 174],
  project: [272, 174],
  paper: [272, 174],
  project_board: [272, 174],
  ...onlySeen,
}

/** Their picture is what somebody drew with the app. */
const drawn = new Set(['shape', 'arrow', 'annotation', 'flowchart', 'sketch'])

export function addWhiteboard(demo: Demo, row: WhiteboardRow): void {
  const more = { description: '', backgroundColor: '#ffffff', voting: true, ...row.more }
  const board = addDocument(demo, 'PROJECT_BOARD', { ...row, more })
  const writers = row.members.map(toPersonKey)
  row.items.forEach((item, at) => {
    const { key, type, text = null, x = 0, y = 0, parent, votes = [], styles = [] } = item
    const [width, height] = sizes[type] ?? [null, null]
    const writer = writers[at % writers.length] ?? 'ellen'
    const _id = itemId(row.key, key)
    demo.add('PROJECT_BOARD_ITEM', {
      _id,
      createdAt: new Date(Date.parse(board.createdAt) + at * 60_000).toISOString(),
      createdBy: userId(writer),
      type,
      projectBoardId: board._id,
      parentId: parent ? itemId(row.key, parent) : null,
      position: { x, y },
      width: item.width ?? width,
      height: item.height ?? height,
      name: text,
      text: text && type !== 'list_item' ? toContent(text, styles) : null,
      plainText: text,
      group: false,
      boxShape: 'rounded',
      stroke: null,
      fill: null,
      locked: false,
      pinned: false,
      data: createData(demo, item),
      attachments: getFiles(demo, item, writer),
      comments: createComments(demo, _id, item.comments),
      reactions: createReactions(
        demo,
        votes.map((voter) => [voter, '\u{1F44D}']),
      ),
      ...item.more,
    })
  })
}

export const itemId = (board: string, key: string): string => demoId(`item ${board} ${key}`)

/** What is known of the page behind a link, with its picture. */
const createData = ({ origin }: Demo, { link, picture }: ItemRow) =>
  link ? { ...link, image: picture ? getPictureUrl(origin, picture) : null } : null

function getFiles(demo: Demo, { type, picture, file }: ItemRow, writer: PersonKey) {
  const name = picture ? `${picture}.png` : file
  if (!name || type === 'link') return []
  const record = createFile(demo, name, writer)
  return [drawn.has(type) ? { ...record, type: 'SKETCH' } : record]
}

/** Words in the form of formatted text. */
const toContent = (text: string, styles: string[]) => ({
  blocks: text.split('\n').map((line, at) => ({
    key: demoId(`block ${text} ${at}`).slice(0, 5),
    text: line,
    type: 'unstyled',
    depth: 0,
    inlineStyleRanges: styles.map((style) => ({ offset: 0, length: line.length, style })),
    entityRanges: [],
    data: {},
  })),
  entityMap: {},
})
