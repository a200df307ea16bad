import type { Page } from 'playwright-core'
import { groupChats } from '../../service/demo/chats/groups'
import { workshop } from '../../service/demo/chats/workshop'
import type { PersonKey } from '../../service/demo/team'
import { newcomerLogin } from '../../service/demoLogin'
import { i18n } from '../../src/i18n/i18n'
import type { TextKey } from '../../src/i18n/tables'
import { chatPath } from '../helpers/chats'
import { openMenu, press, type Screen } from './Screen'

const withPerson = (...people: PersonKey[]) => chatPath({ members: ['ellen', ...people] })

const group = (name: string) => {
  const found = groupChats.find((chat) => chat.name === name)
  if (!found) throw new Error(`No demo chat is called ${name}`)
  return chatPath(found)
}

/** A guide covers the chats with others until it has been read. */
const openTab = (place: number) => async (page: Page) => {
  await page.getByRole('tab').nth(place).click()
}

const newChat = (page: Page) => press(page, 'New chat')

const inMenu = (entry: TextKey) => (page: Page) => openMenu(page, 'More options', entry)

export const chats: Screen[] = [
  { name: 'chats', path: '/chat' },
  { name: 'chats-none', path: '/chat', login: newcomerLogin },
  {
    name: 'chats-search',
    path: '/chat',
    steps: (page) => page.getByRole('searchbox').fill('an'),
  },
  { name: 'chat-new', path: '/chat', steps: newChat },
  { name: 'chat-add-people', path: '/chat', steps: inMenu('Add People') },
  {
    name: 'chat-google-contacts',
    path: '/chat',
    steps: async (page) => {
      await inMenu('Add People')(page)
      await press(page, 'Google Contacts')
    },
  },
  { name: 'chat-group', path: chatPath(workshop) },
  { name: 'chat-group-edit', path: group('Opening party'), steps: inMenu('Edit') },
  { name: 'chat-group-unread', path: group('Opening party') },
  {
    name: 'chat-group-menu',
    path: chatPath(workshop),
    steps: (page) => press(page, 'More options'),
  },
  {
    name: 'chat-message-sheet',
    path: chatPath(workshop),
    steps: (page) => page.getByText('It hangs!').click({ delay: 800 }),
  },
  { name: 'chat-guide', path: withPerson('priya') },
  { name: 'chat-files', path: withPerson('priya'), steps: openTab(1) },
  { name: 'chat-received', path: withPerson('priya'), steps: openTab(2) },
  { name: 'chat-sent', path: withPerson('priya'), steps: openTab(3) },
  { name: 'chat-notes', path: withPerson() },
  { name: 'chat-invited', path: withPerson('otto') },
  { name: 'chat-blocked', path: withPerson('viktor') },
  { name: 'chat-hidden', path: withPerson('sofia') },
  { name: 'chat-unavailable', path: withPerson('hannah') },
  { name: 'chat-not-found', path: '/chat/00000000-0000-4000-8000-000000000000' },
  {
    name: 'chat-mention',
    path: chatPath(workshop),
    steps: (page) => press(page, 'Mention someone'),
  },
  {
    name: 'chat-members',
    path: chatPath(workshop),
    steps: (page) => page.getByRole('button', { name: i18n.t('Members') }).click(),
  },
]
