import { escapeMarkup } from '../../src/i18n/escapeMarkup'
import { calculateBoardFontSizes, DefaultBaseFontSize } from '../../src/models/maps/depthSettings'
import { createBlock, createContent, styleBlock } from '../../src/text/richText/draftContent'
import { type Demo, demoId, userId } from './Demo'
import { addDocument, type DocumentRow, toPersonKey } from './documents'
import type { PersonKey } from './team'

interface Extras {
  notes?: string
  comments?: [PersonKey, string, number][]
  /** Who has voted for it. */
  votes?: PersonKey[]
  /** Ids of linked tasks. */
  tasks?: string[]
  picture?: string
  collapsed?: boolean
}

/** A branch's text, then what hangs below it and what else it carries. */
export type BranchRow = string | [text: string, children?: BranchRow[], extras?: Extras]

export interface MapRow extends DocumentRow {
  /** The map's style, and how far it places branches by itself. */
  themeId: string
  layoutType?: 'FULL' | 'PARTIAL'
  branches: BranchRow[]
  /** Ideas that wait in the idea bank. */
  ideas?: string[]
  /** Texts of two branches that a dashed line joins. */
  relationships?: [string, string][]
}

type Parent = { _id: string; depth: number }

const ROW_HEIGHT = 76
const COLUMN_WIDTH = 300
const STEP = 1024

/** By depth, as new branches get them; the last one serves all deeper ones. */
const FONT_SIZES = calculateBoardFontSizes(DefaultBaseFontSize, 4)

const split = (row: BranchRow): [string, BranchRow[], Extras] =>
  typeof row === 'string' ? [row, [], {}] : [row[0], row[1] ?? [], row[2] ?? {}]

/** How much room a branch takes with everything below it. */
const getHeight = (row: BranchRow): number =>
  Math.max(
    ROW_HEIGHT,
    split(row)[1].reduce((sum, child) => sum + getHeight(child), 0),
  )

export function addMap(demo: Demo, map: MapRow): void {
  const { key, themeId, layoutType = 'FULL', branches, ideas = [], relationships = [] } = map
  const more = {
    themeId,
    layoutType,
    levelWidths: {},
    publicPermissions: { addBranch: false, comment: false, vote: false },
    backgroundColor: '#ffffff',
    dark: false,
    voting: true,
    captureMode: false,
    ...map.more,
  }
  const paper = addDocument(demo, 'PAPER', { ...map, more })
  const writers = map.members.map(toPersonKey)
  let made = 0

  const add = (text: string, depth: number, attributes: object, extras: Extras = {}) => {
    const writer = writers[made % writers.length] ?? 'ellen'
    made += 1
    return demo.add('PAPER_ITEM', {
      _id: branchId(key, text),
      createdAt: new Date(Date.parse(paper.createdAt) + made * 60_000).toISOString(),
      createdBy: userId(writer),
      type: 'node',
      paperId: paper._id,
      text,
      richText: createRichText(text, depth),
      ...getExtras(demo, `${key} ${text}`, extras),
      ...attributes,
    })
  }

  /** Places a column of branches around their parent's middle. */
  const addColumn = (rows: BranchRow[], parent: Parent, x: number, first: number) => {
    const depth = parent.depth + 1
    let y = -rows.reduce((sum, row) => sum + getHeight(row), 0) / 2
    rows.forEach((row, at) => {
      const [text, children, extras] = split(row)
      const height = getHeight(row)
      const relative = { x, y: Math.round(y + height / 2) }
      const listPosition = (first + at + 1) * STEP
      const place = { parentId: parent._id, relative, listPosition, creationIndex: first + at }
      y += height
      addColumn(children, { _id: add(text, depth, place, extras)._id, depth }, x, 0)
    })
  }

  const centre = { type: 'mainidea', relative: { x: 0, y: 0 }, nodeHeight: 'medium-h' }
  const main = { _id: add(map.name, 0, centre)._id, depth: 0 }
  const half = Math.ceil(branches.length / 2)
  addColumn(branches.slice(0, half), main, COLUMN_WIDTH, 0)
  addColumn(branches.slice(half), main, -COLUMN_WIDTH, half)
  ideas.forEach((text, at) => {
    add(text, 1, { parentId: null, relative: { x: 0, y: 0 }, listPosition: (at + 1) * STEP })
  })
  for (const [from, to] of relationships) {
    const ends = { sourceId: branchId(key, from), targetId: branchId(key, to) }
    const line = { type: 'relationship', text: '', richText: '', edgeStyle: 'dashed' }
    add(`${from} → ${to}`, 0, { ...line, ...ends })
  }
}

function createRichText(text: string, depth: number) {
  const block = { ...createBlock(text, []), key: demoId(text).slice(0, 8) }
  const size = FONT_SIZES[depth] ?? FONT_SIZES.at(-1)
  const styles = ['fontfamily-Open Sans', `fontsize-${size}`]
  return createContent([
    { ...block, inlineStyleRanges: styles.map((style) => styleBlock(block, style)) },
  ])
}

const branchId = (map: string, text: string): string => demoId(`branch ${map} ${text}`)

function getExtras(demo: Demo, name: string, extras: Extras) {
  const { notes = null, comments = [], votes = [], tasks = [], picture, collapsed = false } = extras
  return {
    tinymceNotes: notes,
    collapsed,
    comments: comments.map(([writer, text, hours], at) => ({
      _id: demoId(`comment ${name} ${at}`),
      addedBy: userId(writer),
      addedAt: demo.ago(0, hours),
      text: escapeMarkup(text),
      notifiedUsers: [],
      reactions: [],
      addedByObject: null,
    })),
    reactions: votes.map((voter) => ({
      addedBy: userId(voter),
      emoji: '\u{1F44D}',
      addedAt: demo.ago(2),
    })),
    linkedEntities: tasks.map((entityId) => ({ entityId, entityType: 'TASK' })),
    coverImage: picture
      ? { largeUrl: `${demo.origin}/pictures/${picture}.png`, smallUrl: null, hideText: false }
      : null,
  }
}
