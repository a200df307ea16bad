import { calculateBoardFontSizes, DefaultBaseFontSize } from '../../src/models/maps/depthSettings'
import { createBlock, createContent, styleBlock } from '../../src/text/richText/draftContent'
import type { BranchRecord } from '../entities/records'
import { getPictureUrl } from '../pictures/getPicture'
import { type CommentRow, createComments, createReactions } from './comments'
import { type Demo, demoId, userId } from './Demo'
import { createFile } from './files'
import type { PersonKey } from './team'

export interface Extras {
  notes?: string
  comments?: CommentRow[]
  /** Who has voted for it. */
  votes?: PersonKey[]
  /** Ids of linked tasks. */
  tasks?: string[]
  picture?: string
  /** How the picture stands to the text. */
  pictureStyle?: object
  files?: string[]
  links?: [name: string, url: string][]
  collapsed?: boolean
  /** Attributes of its own look, in place of those of the map's style. */
  style?: Partial<BranchRecord>
}

/** By depth, as new branches get them; the last one serves all deeper ones. */
const FONT_SIZES = calculateBoardFontSizes(DefaultBaseFontSize, 4)

/** A branch's words in the font of its depth. */
export function createRichText(text: string, depth: number) {
  const block = { ...createBlock(text, []), key: demoId(text).slice(0, 8) }
  const size = FONT_SIZES[depth] ?? FONT_SIZES.at(-1)
  const styles = ['fontfamily-Open Sans', `fontsize-${size}`]
  return createContent([
    { ...block, inlineStyleRanges: styles.map((style) => styleBlock(block, style)) },
  ])
}

/** What a branch carries beside its words. */
export function createExtras(demo: Demo, name: string, extras: Extras) {
  const { notes = null, comments, votes = [], tasks = [], collapsed = false } = extras
  const { picture, files = [], links = [], style } = extras
  return {
    tinymceNotes: notes,
    collapsed,
    comments: createComments(demo, name, comments),
    reactions: createReactions(
      demo,
      votes.map((voter) => [voter, '\u{1F44D}']),
      48,
    ),
    linkedEntities: tasks.map((entityId) => ({ entityId, entityType: 'TASK' })),
    attachments: [
      ...files.map((file) => createFile(demo, file, 'ellen')),
      ...links.map(([filename, url]) => ({
        _id: demoId(`link ${name} ${url}`),
        type: 'LINK',
        filename,
        url,
        addedBy: userId('ellen'),
        addedAt: demo.ago(6),
      })),
    ],
    coverImage: picture
      ? {
          largeUrl: getPictureUrl(demo.origin, picture),
          smallUrl: null,
          hideText: false,
          ...extras.pictureStyle,
        }
      : null,
    ...style,
  }
}
