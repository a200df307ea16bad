import { fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet, Text } from 'react-native'
import type { EntityManager } from '../../entities/EntityManager'
import { generateDiscussionUuid } from '../../models/chats/DiscussionUuid'
import type { UserModel } from '../../models/people/UserModel'
import { clipboard } from '../../platform/clipboard/index.node'
import { openedUrls } from '../../platform/openUrl/index.node'
import { registerToastShower } from '../../platform/toasts'
import { htmlToNativeText } from './htmlToNativeText'

jest.mock('../../app/appInstance', () => ({ appInstance: {} }))

const navigate = jest.fn()
const warn = jest.spyOn(console, 'warn').mockReturnValue()
const entityManager = { user: { id: 'me', isAnonUser: () => false } as UserModel } as EntityManager

beforeEach(() => {
  navigate.mockClear()
  warn.mockClear()
})

function draw(html: string, options: Partial<Parameters<typeof htmlToNativeText>[0]> = {}) {
  const runs = htmlToNativeText({ html, entityManager, navigation: { navigate }, ...options })
  render(<Text testID="text">{runs}</Text>)
}

type Drawn = string | { children: Drawn[] | null }

const read = (drawn: Drawn): string =>
  typeof drawn === 'string' ? drawn : (drawn.children ?? []).map(read).join('')

const getMarked = () => read(screen.toJSON() as Drawn)
const getText = () => getMarked().replace(/[\u2068\u2069]/g, '')

const styleOf = (role: 'link') => StyleSheet.flatten(screen.getByRole(role).props.style)

const anchor = (name: string, id = 'X') => `<a href="#" class="${name}" data-id="${id}">go</a>`

test.each([
  ['project-link', 'Project', { projectId: 'X' }],
  ['task-link', 'Task', { taskId: 'X' }],
  ['project-board-link', 'Whiteboard', { itemId: 'X' }],
  ['user-link', 'People', { discussionId: generateDiscussionUuid(['me', 'X']) }],
  ['discussion-link', 'People', { discussionId: 'X' }],
  ['paper-link', 'Paper', { paperId: 'X' }],
  ['paper-item-link', 'PaperItem', { paperItemId: 'X' }],
])('a press on a %s opens the screen %s', (name, routeName, params) => {
  draw(`<strong>${anchor(name)}</strong>`)
  fireEvent.press(screen.getByRole('link'))
  const key = `${routeName}-${Object.values(params)[0]}`
  expect(navigate.mock.calls).toEqual([[{ routeName, key, params }]])
  expect(styleOf('link')).toMatchObject({ color: '#666', textDecorationLine: 'underline' })
})

test('a web address opens outside, and a long press copies it', async () => {
  const shower = jest.fn()
  registerToastShower(shower)
  draw(
    '<a href="https://a.test/?a=1&amp;b" class="autolinked-link autolinked-link-url">a.test</a>',
    {
      color: 'red',
    },
  )
  fireEvent.press(screen.getByRole('link'))
  fireEvent(screen.getByRole('link'), 'longPress')
  await Promise.resolve()
  expect(openedUrls).toEqual(['https://a.test/?a=1&b'])
  expect(clipboard.text).toBe('https://a.test/?a=1&b')
  expect(shower).toHaveBeenCalledWith('Copied URL to clipboard', 'short')
  expect(styleOf('link')).toMatchObject({ color: 'red' })
  registerToastShower(null)
})

test('nothing of a text gets lost, and what is odd is logged', () => {
  draw('A <i>b</i><!-- c --> <a class="x">d</a> <span title="Ann Lee">Ann…</span> <span>e</span>')
  expect(getText()).toBe('A b d Ann… e')
  expect(warn.mock.calls.map(([, detail]) => detail)).toEqual([
    "Unexpected node tagName 'i'",
    "Unexpected node type 'comment'",
    "Unexpected <a> className 'x'",
    "Unexpected <span> className ''",
  ])
  const long = `${'😀 '.repeat(1500)}${'x'.repeat(2500)}`
  draw(long)
  expect(getText()).toBe(long)
})

test('a bracket behind a link runs in the direction of the whole text, not in one of its own', () => {
  draw(`شكرا (${anchor('task-link')})`)
  const [END, BEGIN] = ['\u2069', '\u2068']
  expect(getMarked()).toContain(`${BEGIN}go${END}`)
  expect(getMarked()).toMatch(new RegExp(`${END}\\)${BEGIN}$`))
})

test('mentions are marked unless the caller wants them plain', () => {
  const html = '<strong><span class="mention">@Ann</span></strong>'
  draw(html)
  expect(JSON.stringify(screen.toJSON())).toContain('#ffff6e')
  draw(html, { highlightMentions: false })
  expect(JSON.stringify(screen.toJSON())).not.toContain('#ffff6e')
})

test('in a text that is part of a button, names are bold but lead nowhere', () => {
  draw(`Hi <strong>${anchor('task-link')}</strong>`, { navigation: null })
  expect(getText()).toBe('Hi go')
  expect(screen.queryByRole('link')).toBeNull()
  expect(JSON.stringify(screen.toJSON())).toContain('bold')
})

test('for visitors of a public map, only maps and web addresses are links', () => {
  const user = { id: 'me', isAnonUser: () => true } as UserModel
  const names = ['user-link', 'task-link', 'paper-item-link']
  draw(names.map((name) => anchor(name)).join(' '), { entityManager: { user } as EntityManager })
  expect(getText()).toBe('go go go')
  fireEvent.press(screen.getByRole('link'))
  expect(navigate).toHaveBeenCalledWith(expect.objectContaining({ routeName: 'PaperItem' }))
})
