import { consentLogin, newcomerLogin, partnerLogin, unfinishedLogin } from '../../service/demoLogin'
import { i18n } from '../../src/i18n/i18n'
import { press, type Screen, searchFor } from './Screen'

export const home: Screen[] = [
  { name: 'home', path: '/' },
  { name: 'menu', path: '/', steps: (page) => press(page, 'Menu') },
  { name: 'new-task', path: '/all-tasks/calendar', steps: (page) => press(page, 'New Task') },
  { name: 'confirmation', path: '/', login: unfinishedLogin },
  { name: 'partner-terms', path: '/', login: partnerLogin },
  { name: 'invite', path: '/invite' },
  { name: 'notifications', path: '/notifications' },
  { name: 'notifications-dismissed', path: '/notifications?view=DISMISSED' },
  { name: 'notifications-none', path: '/notifications', login: newcomerLogin },
  { name: 'move-from-inbox', path: '/notifications', steps: (page) => press(page, 'Move Task') },
  { name: 'consent', path: '/', login: consentLogin },
]

export const settings: Screen[] = [
  { name: 'settings', path: '/settings' },
  {
    name: 'settings-language',
    path: '/settings',
    steps: (page) => press(page, 'Change language'),
  },
  { name: 'task-settings', path: '/task-settings' },
  {
    name: 'debug',
    path: '/settings',
    steps: (page) => page.getByRole('button', { name: 'Debug menu' }).click(),
  },
  { name: 'account', path: '/account' },
  { name: 'delete-account', path: '/delete-account' },
  { name: 'help', path: '/help' },
  {
    name: 'help-guide',
    path: '/help',
    steps: (page) =>
      page
        .getByRole('group', { name: i18n.t('Chat') })
        .getByRole('button')
        .click(),
  },
]

export const search: Screen[] = [
  { name: 'search', path: '/all-tasks/search', steps: searchFor('oak') },
  { name: 'search-nothing', path: '/all-tasks/search', steps: searchFor('oaken') },
]
