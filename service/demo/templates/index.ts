import { addBoard, type BoardRow } from '../createBoard'
import { addMap, type MapRow } from '../createMap'
import { addWhiteboard, type WhiteboardRow } from '../createWhiteboard'
import type { Demo } from '../Demo'
import { documentId } from '../documents'
import { templateTexts } from './languages'

/** Made by the service itself and offered to everyone, each in one language. */
const owner = { members: ['tovra' as const], created: 500, touched: 500 }

const styles = [3, 6, 9]

const getKey = (name: string, language: string) =>
  language === 'en' ? `template-${name}` : `template-${name}-${language}`

const boards = Object.entries(templateTexts).map(
  ([language, { launch: name, caption, categories }]): BoardRow => ({
    ...owner,
    key: getKey('launch', language),
    name,
    more: { type: 'TOVRA_TEMPLATE', language, caption },
    categories: categories.map(([category, tasks], at) => ({
      name: category,
      style: styles[at] ?? 3,
      tasks: tasks.map((task, place) => ({
        name: task,
        milestone: at === categories.length - 1 && place === tasks.length - 1,
      })),
    })),
  }),
)

const decisions = Object.entries(templateTexts).map(
  ([language, { decision: name, branches }]): MapRow => ({
    ...owner,
    key: getKey('decision', language),
    name,
    themeId: 'speed',
    more: { type: 'TOVRA_TEMPLATE', language },
    branches,
  }),
)

/** These are offered in every language. */
const pictureMaps: MapRow[] = [
  {
    ...owner,
    key: 'template-story',
    name: 'A Story',
    themeId: 'organic_v2',
    layoutType: 'PARTIAL',
    more: { type: 'TOVRA_ORGANIC_TEMPLATE', language: 'en', caption: 'Hero, friend, enemy.' },
    branches: [
      ['Who', ['Hero', 'Friend', 'Enemy']],
      ['Where'],
      ['What goes wrong'],
      ['How it ends'],
    ],
  },
  {
    ...owner,
    key: 'template-seasons',
    name: 'Four Seasons',
    themeId: 'radial',
    more: { type: 'TOVRA_RADIAL_TEMPLATE', language: 'en' },
    branches: ['Spring', 'Summer', 'Autumn', 'Winter'],
  },
]

const whiteboards: WhiteboardRow[] = [
  {
    ...owner,
    key: 'template-review',
    name: 'Looking Back',
    more: { type: 'TOVRA_TEMPLATE', language: 'en' },
    items: ['Went well', 'Went badly', 'We will try'].map((text, at) => ({
      key: text,
      type: 'section',
      text,
      x: 20 + at * 420,
      y: 20,
      width: 400,
      height: 480,
    })),
  },
]

export function addTemplates(demo: Demo): void {
  for (const board of boards) addBoard(demo, board)
  for (const map of [...decisions, ...pictureMaps]) {
    const previewImageUrl = `${demo.origin}/previews/${documentId(map.key)}`
    addMap(demo, { ...map, more: { ...map.more, previewImageUrl } })
  }
  for (const whiteboard of whiteboards) addWhiteboard(demo, whiteboard)
}
