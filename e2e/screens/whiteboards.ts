import type { Page } from 'playwright-core'
import { itemId } from '../../service/demo/createWhiteboard'
import { documentId } from '../../service/demo/documents'
import { press, type Screen } from './Screen'

const whiteboard = (key: string) => `/whiteboards/${documentId(key)}/settings`

const itemPage = (page: 'notes' | 'comments', item: string) =>
  `/whiteboard/${page}/${documentId('catalogue')}/${itemId('catalogue', item)}`

const openMember = (name: string) => (page: Page) => page.getByRole('button', { name }).click()

export const whiteboardPages: Screen[] = [
  { name: 'new-whiteboard', path: '/whiteboards/new' },
  {
    name: 'new-whiteboard-unnamed',
    path: '/whiteboards/new',
    steps: (page) => press(page, 'Create whiteboard'),
  },
  { name: 'whiteboard-settings', path: whiteboard('window') },
  { name: 'whiteboard-settings-archived', path: whiteboard('old shop') },
  {
    name: 'whiteboard-delete',
    path: whiteboard('window'),
    steps: (page) => press(page, 'Delete whiteboard'),
  },
  { name: 'whiteboard-member', path: whiteboard('window'), steps: openMember('Priya Nair') },
  {
    name: 'whiteboard-member-group',
    path: whiteboard('window'),
    steps: async (page) => {
      await openMember('Priya Nair')(page)
      await press(page, 'Default')
    },
  },
  { name: 'whiteboard-notes', path: itemPage('notes', 'story') },
  { name: 'whiteboard-comments', path: itemPage('comments', 'story') },
  { name: 'whiteboard-no-comments', path: itemPage('comments', 'cover') },
  { name: 'whiteboard-missing-item', path: itemPage('comments', 'nothing') },
]

/** Full of items, of every kind, and with nothing on it. */
export const whiteboards: Screen[] = [
  ...['window', 'catalogue', 'old shop'].map((key) => ({
    name: `whiteboard-${key.replaceAll(' ', '-')}`,
    path: `/whiteboards/${documentId(key)}`,
  })),
  {
    name: 'whiteboard-adding',
    path: `/whiteboards/${documentId('window')}`,
    steps: (page) => press(page, 'Add'),
  },
]
