import { escapeMarkup } from '../i18n/escapeMarkup'
import { linkMessage } from './linkify'

test.each([
  ["see 'https://a.test/x', please", 'https://a.test/x'],
  ['"https://a.test/x"', 'https://a.test/x'],
  ['`https://a.test/x`', 'https://a.test/x'],
  ["https://a.test/McDonald's", 'https://a.test/McDonald&#x27;s'],
  ['https://a.test/?x=1& more', 'https://a.test/?x=1&'],
])('an address ends where it was typed to end: %s', (typed, address) => {
  expect(linkMessage(escapeMarkup(typed))).toContain(`href="${address}"`)
})
