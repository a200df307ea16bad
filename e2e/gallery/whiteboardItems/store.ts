/*
 * Builds the store behind the gallery of whiteboard items. Small helpers return fragments of
 * attributes such as attachments, rich text or a size, and the groups spread them into items under
 * their ids, one group for each example. What lies inside lists, collections and a section is kept
 * apart and points to its parent by id. Everything is then merged into one flat table, dated and
 * handed to createStore. Finally the store gets its own getAPI and updateEntity, so that downloads
 * and changes are answered right here.
 */
import type { Done } from '../../../src/api/types'
import { applyPatches } from '../../../src/entities/patchEngine'
import {
  getCollectionText,
  getItemFill,
  getItemHeight,
  getItemStrokeColour,
  getItemText,
  getItemWidth,
  getItemWords,
} from '../../../src/models/whiteboards/itemDefaults'
import {
  type ProjectBoardItemType,
  Types,
} from '../../../src/models/whiteboards/whiteboardItemAttributes'
import { createStore } from '../page/createStore'

/** A chair in front of a window, as wide and high as it is asked for. */
const draw = (width: number, height: number, ground: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 48 30" preserveAspectRatio="xMidYMid slice"><path fill="${ground}" d="M0 0h48v30H0z"/><path fill="#ffd991" d="M33 4h8v8h-8z"/><path fill="#41699e" d="M15 8h13v14H15z"/><path fill="#8a5a34" d="M15 22h2v6h-2zM26 22h2v6h-2z"/></svg>`,
  )}`

/**
 * The drawing travels inside the url. At 480 by 300 it has the proportions of its 48 by 30 view
 * box and is seen whole. A square of 300 is filled by scaling ten times to 480 by 300, which cuts
 * 90 off at the left and the right.
 */
const picture = (_id: string, width = 480, height = 300, ground = '#dfeaf2') => ({
  attachments: [{ _id, type: 'LINK', filename: `${_id}.png`, url: draw(width, height, ground) }],
})

/**
 * Has the measures of the item that shows it, 200 by 160. The encoding keeps the # of the colour
 * from ending the data URL.
 */
const shape = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="200" height="160" viewBox="0 0 200 160"><path fill="none" stroke="#f5b500" stroke-width="5" d="M100 8L190 150H10Z"/></svg>',
)}`

/**
 * Serves both the arrow and the annotation, which are 200 by 100 as well. The arrows named tied,
 * dashed and level have no such picture; they are described by a start and an end point in their
 * data.
 */
const arrow = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="200" height="100" viewBox="0 0 200 100"><path fill="none" stroke="#41699e" stroke-width="5" d="M10 90Q100 80 185 14M160 14H185V40"/></svg>',
)}`

/**
 * An attachment without a file name, which has its image in the url like a picture does.
 */
const drawn = (_id: string, url: string) => ({
  attachments: [{ _id, type: 'SKETCH', filename: null, url }],
})

/**
 * The file name doubles as the id and there is no url, so two files in one item would need
 * different names.
 */
const file = (filename: string) => ({
  attachments: [{ _id: filename, type: 'UPLOAD', filename }],
})

/**
 * Unlike a picture it has no url. The id "late" is the one that getDownloadLocation below answers
 * with an address, while "missing" gets no answer.
 */
const upload = (_id: string) => ({ attachments: [{ _id, type: 'UPLOAD', filename: `${_id}.png` }] })

/**
 * Gives the same words three times: as name, as plain text and as raw Draft content with one block
 * for each line. A style covers each line from end to end, since offsets count within a block.
 * "What do people see?" with BOLD and fontsize-24 becomes one block with two ranges, both from 0
 * with length 19. Without styles the ranges are empty. Because it sets a name, it replaces one
 * that is spread before it.
 */
const text = (value: string, ...styles: string[]) => ({
  name: value,
  plainText: value,
  text: {
    blocks: value.split('\n').map((line, index) => ({
      key: `line${index}`,
      text: line,
      type: 'unstyled',
      depth: 0,
      entityRanges: [],
      data: {},
      inlineStyleRanges: styles.map((style) => ({ offset: 0, length: line.length, style })),
    })),
    entityMap: {},
  },
})

/**
 * Spread into an item next to its other attributes. The outlines pick their width by index:
 * "folded" at 0 is 280 wide, "rounded" at 1 is 180, and so on in turn, so that neighbours differ
 * in proportion as well as in shape.
 */
const size = (width: number, height: number) => ({ width, height })

const like = (addedBy: string) => ({ addedBy, emoji: '\u{1F44D}', addedAt: '2025-03-01' })
/**
 * Spread into an item to give it every kind of mark at once. Of the three people who react, only
 * "me" has a record among the users below. The items that spread it share the same arrays, so
 * changing one of these in place would show in all of them.
 */
const marks = {
  reactions: [like('me'), like('ann'), like('bob')],
  comments: [{ _id: 'one' }, { _id: 'two' }],
  tinymceNotes: '<p>Notes</p>',
}

/**
 * Used for a link that stands alone and for one inside a collection of files. Its image is a data
 * URL, so showing it needs no request.
 */
const link = {
  url: 'https://example.com/windows',
  title: 'Small shops, big windows',
  description: 'Twelve shop windows that people remember.',
  image: draw(300, 300, '#f3e6d8'),
}

const YELLOW = '#FEE990'
/**
 * Three lines that are hard to wrap in different ways: a long English sentence, Japanese without
 * spaces, and a single German word that offers no place to break. As text it becomes three blocks;
 * as a file name, a title or part of a URL it is used as it is, line breaks included.
 */
const LONG =
  'Every chair that we have made since the spring of last year stands on a floor somewhere in this town, and whoever sits down on one of them tells somebody else.\n秋のコレクションの色を選んで、印刷会社に見本と一緒に金曜日までに必ず送ってください。\nDonaudampfschifffahrtselektrizitätenhauptbetriebswerk'

/**
 * Takes size, colours and words from the defaults of the application, so a changed default shows
 * in the gallery without an edit here. Whatever is spread after it wins: "new sentence" keeps the
 * size and colours of a note but has its own text. createWritten uses it for each type that has
 * words and builds ids like "new note" from the prefix and the type.
 */
const createFresh = (type: ProjectBoardItemType) => ({
  type,
  ...size(getItemWidth(type), getItemHeight(type)),
  stroke: getItemStrokeColour(type),
  fill: getItemFill(type),
  text: getItemText(type),
})

/** All kinds that begin with words, each under its name. */
const createWritten = (prefix: string, more: object = {}) =>
  Object.fromEntries(
    Object.values(Types)
      .filter(getItemWords)
      .map((type) => [`${prefix} ${type}`, { ...createFresh(type), ...more }]),
  )

/**
 * Only the type is checked; the other attributes may be anything. The group "alone" has to satisfy
 * the type below as well, so a kind added to ProjectBoardItemType fails the type check until it
 * has an example there, while extra variants such as "dashed" are allowed. As satisfies does not
 * widen the groups, their names stay known to the examples.
 */
type Item = { type: ProjectBoardItemType } & Record<string, unknown>

/** A section has its own group, and a list shows its entries. */
type Alone = Record<Exclude<ProjectBoardItemType, 'section' | 'list_item'>, Item>

/** By group, in the order of the page. */
export const groups = {
  alone: {
    note: {
      type: 'note',
      stroke: YELLOW,
      ...size(200, 140),
      ...text('One warm lamp,\non until midnight'),
    },
    text: { type: 'text', ...size(260, 60), ...text('What do people see?', 'BOLD', 'fontsize-24') },
    list: { type: 'list', stroke: '#F0D359', ...size(200, 165), ...text('To buy') },
    image: { type: 'image', ...size(300, 200), name: 'Reading chair.png', ...picture('chair') },
    attachment: { type: 'attachment', ...size(146, 198), ...file('offer.final.pdf') },
    link: { type: 'link', ...size(146, 198), data: link },
    flowchart: {
      type: 'flowchart',
      ...size(272, 174),
      ...text('From photo to page'),
      ...picture('way'),
    },
    project: {
      type: 'project',
      ...size(272, 174),
      ...text('Autumn shop'),
      referencedEntityId: 'board',
    },
    paper: {
      type: 'paper',
      ...size(272, 174),
      ...text('Opening party'),
      referencedEntityId: 'map',
    },
    project_board: {
      type: 'project_board',
      ...size(272, 174),
      ...text('Gone'),
      referencedEntityId: 'gone',
    },
    shape: { type: 'shape', ...size(200, 160), ...drawn('shape', shape) },
    arrow: { type: 'arrow', ...size(200, 100), ...drawn('arrow', arrow) },
    annotation: { type: 'annotation', ...size(200, 100), ...drawn('annotation', arrow) },
    tied: {
      type: 'arrow',
      data: { start: { x: 0, y: 0 }, end: { x: 200, y: 80 }, endArrowType: 'standard' },
    },
    dashed: {
      type: 'arrow',
      data: {
        start: { x: 0, y: 80 },
        end: { x: 200, y: 0 },
        startArrowType: 'dot',
        endArrowType: 'barbed',
        lineStyle: 'dashed',
        stroke: '#E59665',
      },
    },
    level: {
      type: 'arrow',
      data: {
        start: { x: 200, y: 0 },
        end: { x: 0, y: 0 },
        endArrowType: 'standard',
        startArrowType: 'standard',
        lineStyle: 'dotted',
      },
    },
    sketch: { type: 'sketch', ...size(200, 120) },
    document: { type: 'document', ...size(280, 280) },
  } satisfies Alone & Record<string, Item>,
  collections: {
    notes: { type: 'note', group: true, ...text('Headlines') },
    images: { type: 'image', group: true, ...text('Photos so far') },
    files: { type: 'attachment', group: true, ...text('From the printer') },
    manyFiles: {
      type: 'attachment',
      group: true,
      ...size(280, 260),
      fill: '#CAF0B3',
      ...text('Papers'),
    },
  },
  section: {
    section: {
      type: 'section',
      ...size(340, 300),
      fill: '#B8E9FE',
      stroke: '#B8E9FE',
      description: 'What stands in the left window',
      ...text('Left window'),
    },
    square: {
      type: 'section',
      ...size(340, 200),
      stroke: '#FDD298',
      boxShape: 'box',
      ...text('With a cover'),
      ...picture('cover'),
    },
  },
  marked: {
    markedNote: {
      type: 'note',
      stroke: '#B2FE90',
      ...size(200, 140),
      ...text('Liked'),
      ...marks,
      pinned: true,
    },
    markedText: {
      type: 'text',
      ...size(200, 80),
      ...text('Commented on'),
      comments: marks.comments,
    },
    markedImage: {
      type: 'image',
      ...size(200, 130),
      name: 'chair.png',
      ...picture('a'),
      ...marks,
      locked: true,
    },
    markedFile: {
      type: 'attachment',
      ...size(146, 198),
      ...file('plan.pdf'),
      ...marks,
      locked: true,
      pinned: true,
    },
    markedList: { type: 'list', stroke: '#8ADE64', ...size(200, 165), ...text('To buy'), ...marks },
    markedNotes: { type: 'note', group: true, ...text('Headlines'), ...marks, pinned: true },
  },
  over: {
    overNote: { type: 'note', stroke: YELLOW, ...size(200, 140), ...text('A note') },
    overImage: { type: 'image', ...size(200, 130), name: 'chair.png', ...picture('b') },
    overFile: { type: 'attachment', ...size(146, 198), ...file('plan.pdf') },
    overNotes: { type: 'note', group: true, ...text('Headlines') },
    overImages: { type: 'image', group: true, ...text('Photos') },
    overSection: { type: 'section', ...size(300, 160), fill: '#CAF0B3', ...text('A section') },
  },
  fresh: {
    ...createWritten('new'),
    'new sentence': {
      ...createFresh('note'),
      ...text('More customers in the harbour shop ask for a warm lamp', 'fontsize-36'),
    },
    newNotes: { type: 'note', group: true, text: getCollectionText() },
    newImages: { type: 'image', group: true, text: getCollectionText() },
  },
  long: {
    ...createWritten('long', { ...text(LONG), description: LONG }),
    longCloud: {
      type: 'note',
      stroke: '#BF90FE',
      boxShape: 'cloud',
      ...size(280, 180),
      ...text(LONG),
    },
    longImage: { type: 'image', ...size(200, 130), name: LONG, ...picture('c'), ...marks },
    longFile: { type: 'attachment', ...size(146, 198), ...file(`${LONG}.presentation`) },
    longLink: { type: 'link', ...size(146, 198), data: { url: `https://example.com/${LONG}` } },
    longNotes: { type: 'note', group: true, ...text(LONG) },
    longFiles: { type: 'attachment', group: true, ...text(LONG) },
    longBoard: { type: 'project', ...size(272, 174), ...text(LONG), referencedEntityId: 'board' },
  },
  empty: {
    emptyNote: { type: 'note', ...size(200, 100) },
    emptyList: { type: 'list', ...size(200, 120), ...text('New List') },
    emptyNotes: { type: 'note', group: true },
    emptyImages: { type: 'image', group: true, ...text('New Collection') },
    emptyFiles: { type: 'attachment', group: true, ...text('New Collection') },
    emptyFile: { type: 'attachment', ...size(146, 198) },
    emptyLink: { type: 'link', ...size(146, 198), data: { url: 'https://example.com' } },
    uploading: { type: 'image', ...size(200, 130), name: 'uploading.png', ...picture('d') },
    late: { type: 'image', ...size(200, 130), name: 'late.png', ...upload('late') },
    missing: { type: 'image', ...size(200, 130), name: 'missing.png', ...upload('missing') },
    broken: {
      type: 'image',
      ...size(200, 130),
      name: 'broken.png',
      attachments: [{ _id: 'e', type: 'LINK', filename: '', url: 'data:image/png,nothing' }],
    },
    emptyFlowchart: { type: 'flowchart', ...size(272, 174), ...text('New Flowchart') },
  },
  outlines: Object.fromEntries(
    ['folded', 'rounded', 'cloud', 'speech-circle', 'speech-rounded', 'tv', 'box'].map(
      (boxShape, at) => [
        boxShape,
        {
          type: 'note',
          boxShape,
          stroke: ['#FEE990', '#B2FE90', '#FEBA90', '#BF90FE', '#FF9A99', '#99F3FF', '#F89AFF'][at],
          ...size(at % 2 ? 180 : 280, 140),
          ...text('Sit down.\nStay a while.'),
        },
      ],
    ),
  ),
} satisfies Record<string, Record<string, Item>>

/**
 * Ids are made of the parent and the index, such as "notes 0", and are therefore unique as long as
 * each parent is listed once. An entry is spread after type and parentId and may replace them, as
 * the link among the files does with its type. The number comes last and is the index in any case.
 */
const entries = (parentId: string, type: string, list: object[]) =>
  Object.fromEntries(
    list.map((entry, at) => [`${parentId} ${at}`, { type, parentId, ...entry, number: at }]),
  )

/**
 * The parent ids have to match keys of the groups; "long list" has the form that createWritten
 * gives its ids. Collections that are to look empty, such as "emptyNotes", have no entries here.
 * The large counts, up to 1234 notes, are filled with one shared empty object, which works because
 * entries spreads it into a new one each time. Positions in the section count from its own corner:
 * the note spans 16 to 166, and the image beside it starts at 180.
 */
const children = {
  ...entries(
    'list',
    'list_item',
    ['Dimmer', 'Wool blanket'].map((each) => text(each)),
  ),
  ...entries(
    'markedList',
    'list_item',
    ['Dimmer', 'Two plants'].map((each) => text(each)),
  ),
  ...entries(
    'long list',
    'list_item',
    ['Dimmer', LONG, 'Blanket', 'Lamp'].map((each) => text(each)),
  ),
  ...entries('notes', 'note', Array(7).fill({})),
  ...entries('markedNotes', 'note', Array(12).fill({})),
  ...entries('overNotes', 'note', Array(2).fill({})),
  ...entries('longNotes', 'note', Array(1234).fill({})),
  ...entries(
    'images',
    'image',
    ['#dfeaf2', '#f3e6d8', '#e6efe2', '#3f3a63', '#cfe6f1', '#fbe199'].map((ground, at) =>
      picture(`small ${at}`, 300, 300, ground),
    ),
  ),
  ...entries('overImages', 'image', [picture('small', 300, 300), upload('missing')]),
  ...entries('files', 'attachment', [file('offer.pdf'), { type: 'link', data: link }]),
  ...entries(
    'manyFiles',
    'attachment',
    Array.from({ length: 12 }, (_, at) => file(`paper sample ${at + 1}.docx`)),
  ),
  ...entries('longFiles', 'attachment', [
    file(`${LONG}.pdf`),
    { type: 'link', data: { url: LONG } },
  ]),
  ...entries('section', 'note', [
    { position: { x: 16, y: 90 }, ...size(150, 100), stroke: YELLOW, ...text('The reading chair') },
    { type: 'image', position: { x: 180, y: 90 }, ...size(144, 100), ...picture('f') },
    { type: 'text', position: { x: 16, y: 215 }, ...size(200, 60), ...text('Ask the bookshop') },
  ]),
}

/**
 * The groups disappear here and only ids remain. An id used twice would silently keep the later
 * item, and children come last, so ids have to be unique across all groups.
 */
const items = { ...Object.assign({}, ...Object.values(groups)), ...children }

/**
 * Creation times lie one second apart in the order of the table: the first item gets midnight, the
 * one at index 90 gets 00:01:30. An item could bring its own time, since it is spread last. The
 * projects and the paper refer to the records "board" and "map" given here, whereas the board item
 * titled "Gone" refers to an id that has none.
 */
export const store = createStore({
  USER: { me: { fullname: 'Mia Berg' } },
  PROJECT: { board: { name: 'Autumn shop' } },
  PAPER: { map: { name: 'Opening party' } },
  PROJECT_BOARD: { whiteboard: { name: 'Shop window' } },
  PROJECT_BOARD_ITEM: Object.fromEntries(
    Object.entries(items as Record<string, object>).map(([id, item], at) => [
      id,
      {
        projectBoardId: 'whiteboard',
        createdAt: new Date(Date.UTC(2025, 0, 1) + at * 1000).toISOString(),
        ...item,
      },
    ]),
  ),
})

/** One file comes late, the others never. */
function getDownloadLocation(_type: string, _item: string, id: string, done: Done) {
  // The delay of 300 milliseconds leaves time to see the item before its image is there.
  if (id === 'late') {
    setTimeout(() => done({ status: 200, body: { url: draw(200, 130, '#e6efe2') } }), 300)
  }
  // Returned for every id, so a caller can call abort without knowing whether an answer will come.
  return { abort() {} }
}
// Offers this one method and nothing else; the cast hides that from the type check. An example
// that needs another call has to have it added here.
store.getAPI = () => ({ getDownloadLocation }) as never
// Changes are applied to the entity directly and at once, and this function sends nothing. An edit
// made in the gallery therefore lives only as long as the store in memory.
store.updateEntity = ({ entity, patches }) => {
  applyPatches(entity, patches)
  return undefined
}
