import { type Demo, demoId, userId } from './Demo'
import { addDocument, type DocumentRow, toPersonKey } from './documents'

export interface ItemRow {
  key: string
  type: string
  text?: string
  x?: number
  y?: number
  width?: number
  height?: number
  /** The key of the section, list or collection that holds it. */
  parent?: string
  picture?: string
  more?: Record<string, unknown>
}

export interface WhiteboardRow extends DocumentRow {
  items: ItemRow[]
}

const sizes: Record<string, [width: number, height: number]> = {
  note: [180, 180],
  text: [260, 60],
  list: [260, 220],
  section: [760, 520],
  image: [320, 180],
  link: [280, 120],
  project: [260, 120],
  paper: [260, 120],
}

export function addWhiteboard(demo: Demo, row: WhiteboardRow): void {
  const more = { description: '', backgroundColor: '#ffffff', voting: true, ...row.more }
  const board = addDocument(demo, 'PROJECT_BOARD', { ...row, more })
  const writers = row.members.map(toPersonKey)
  row.items.forEach((item, at) => {
    const { key, type, text = null, x = 0, y = 0, parent, more: extras } = item
    const [width, height] = sizes[type] ?? [null, null]
    demo.add('PROJECT_BOARD_ITEM', {
      _id: itemId(row.key, key),
      createdAt: new Date(Date.parse(board.createdAt) + at * 60_000).toISOString(),
      createdBy: userId(writers[at % writers.length] ?? 'ellen'),
      type,
      projectBoardId: board._id,
      parentId: parent ? itemId(row.key, parent) : null,
      position: { x, y },
      width: item.width ?? width,
      height: item.height ?? height,
      name: text,
      text: text && type !== 'list_item' ? toContent(text) : null,
      plainText: text,
      group: false,
      boxShape: 'rounded',
      stroke: null,
      fill: null,
      locked: false,
      pinned: false,
      data: null,
      attachments: item.picture ? [getPicture(demo, item.picture, board.createdBy)] : [],
      ...extras,
    })
  })
}

export const itemId = (board: string, key: string): string => demoId(`item ${board} ${key}`)

function getPicture(demo: Demo, picture: string, addedBy?: string) {
  const url = `${demo.origin}/pictures/${picture}.png`
  return {
    _id: demoId(`picture ${picture}`),
    type: 'UPLOAD',
    filename: `${picture}.png`,
    filesize: 20_000,
    url,
    thumbnailUrl: url,
    addedBy,
    addedAt: demo.ago(5),
  }
}

/** Plain words in the form of formatted text. */
const toContent = (text: string) => ({
  blocks: text.split('\n').map((line, at) => ({
    key: demoId(`block ${text} ${at}`).slice(0, 5),
    text: line,
    type: 'unstyled',
    depth: 0,
    inlineStyleRanges: [],
    entityRanges: [],
    data: {},
  })),
  entityMap: {},
})
