import type { Page } from 'playwright-core'
import { documentId } from '../../service/demo/documents'
import { newcomerLogin, secondLogin } from '../../service/demoLogin'
import { i18n } from '../../src/i18n/i18n'
import { addPeople, fill, press, type Screen, searchFor } from './Screen'

const map = (key: string, page: string) => `/mindmaps/${documentId(key)}/${page}`

const drawnMap = (key: string, steps?: Screen['steps']): Screen => ({
  name: `map-${key.replaceAll(' ', '-')}`,
  path: `/mindmaps/${documentId(key)}`,
  steps,
})

/** The keyboard brings a branch into view; then a finger finds it. */
const tapBranch = (name: string) => async (page: Page) => {
  const branch = page.getByRole('button', { name, exact: true })
  await branch.focus()
  await page.waitForTimeout(500)
  const box = await branch.boundingBox()
  if (!box) throw new Error(`${name} isn’t on the map`)
  await page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2)
  await branch.blur()
}

const lookFromFar = async (page: Page) => {
  await page.mouse.move(195, 450)
  for (let turn = 0; turn < 6; turn += 1) await page.mouse.wheel(0, 120)
}

/** In several styles, light and dark, with much on them and with nothing. */
export const drawnMaps: Screen[] = [
  ...['year', 'range', 'opening', 'care', 'names', 'fair map', 'winter', 'blank map'].map((key) =>
    drawnMap(key),
  ),
  { ...drawnMap('opening', tapBranch('Food and drink')), name: 'map-active-box' },
  { ...drawnMap('opening', tapBranch('Programme')), name: 'map-active-line' },
  { ...drawnMap('range', lookFromFar), name: 'map-far' },
]

/** The phone's and the tablet's pictures are of the same map, which may be public already. */
const makePublic = (page: Page) =>
  page.getByRole('switch', { name: i18n.t('Enable public sharing') }).check()

export const mapSettings: Screen[] = [
  { name: 'map-settings', path: map('year', 'settings') },
  { name: 'map-settings-organic', path: map('opening', 'settings'), login: secondLogin },
  { name: 'map-settings-archived', path: map('fair map', 'settings') },
  { name: 'map-settings-template', path: map('template-story', 'settings') },
  {
    name: 'map-settings-menu',
    path: map('year', 'settings'),
    steps: (page) => press(page, 'More options'),
  },
  { name: 'map-share-private', path: map('chair', 'share') },
  { name: 'map-share', path: map('year', 'share'), steps: makePublic },
  {
    name: 'map-share-password',
    path: map('year', 'share'),
    steps: async (page) => {
      await makePublic(page)
      await page.getByRole('switch', { name: i18n.t('Requires password') }).check()
      await fill(page, 'Password', 'short')
      await press(page, 'Save password')
    },
  },
]

const chooseTemplate = async (page: Page) => {
  await press(page, 'Choose')
  await page.getByRole('radio').nth(1).click()
}

export const maps: Screen[] = [
  { name: 'maps', path: '/mindmaps/all' },
  { name: 'maps-empty', path: '/mindmaps/all', login: newcomerLogin },
  { name: 'maps-archived', path: '/mindmaps/all/ARCHIVED' },
  { name: 'maps-templates', path: '/mindmaps/all/TEMPLATES' },
  { name: 'maps-not-found', path: '/mindmaps/all', steps: searchFor('oaken') },
  {
    name: 'new-map',
    path: '/mindmaps/new',
    steps: async (page) => {
      await fill(page, 'Mind Map name', 'Shop in the old mill')
      await addPeople(page)
      await chooseTemplate(page)
      await press(page, 'Done')
    },
  },
  { name: 'new-map-template', path: '/mindmaps/new', steps: chooseTemplate },
  {
    name: 'new-map-template-info',
    path: '/mindmaps/new',
    steps: async (page) => {
      await press(page, 'Choose')
      await page.getByRole('radio').nth(1).locator('..').getByRole('button').click()
    },
  },
  { name: 'new-map-type', path: '/mindmaps/new', steps: (page) => press(page, 'Create') },
]

export const ideas: Screen[] = [
  { name: 'ideas', path: map('year', 'idea-bank') },
  { name: 'ideas-empty', path: map('chair', 'idea-bank') },
  {
    name: 'ideas-selected',
    path: map('year', 'idea-bank'),
    steps: async (page) => {
      await press(page, 'Multi-Select')
      await page.getByRole('checkbox').first().click()
    },
  },
  {
    name: 'ideas-move',
    path: map('year', 'idea-bank'),
    steps: async (page) => {
      await page.getByRole('button', { name: /^Rent out/ }).click()
      await page.getByRole('button', { name: 'Winter', exact: true }).click()
    },
  },
]
