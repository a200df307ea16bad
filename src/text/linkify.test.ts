import { escapeMarkup } from '../i18n/escapeMarkup'
import { linkMessage } from './linkify'
import { textFromXML } from './textFromXML'

test.each([
  ["see 'https://a.test/x', please", 'https://a.test/x'],
  ['"https://a.test/x"', 'https://a.test/x'],
  ['`https://a.test/x`', 'https://a.test/x'],
  ["https://a.test/McDonald's", 'https://a.test/McDonald&#x27;s'],
  ['https://a.test/?x=1& more', 'https://a.test/?x=1&'],
  ['📧ann@a.com', 'mailto:ann@a.com'],
  ['-📧ann@a.com', 'mailto:ann@a.com'],
  ['24/7-📧ann@a.com', 'mailto:ann@a.com'],
  ['➡️a.com/x👍🏽', 'http://a.com/x'],
  ['https://a.com/🎉🎊party', 'https://a.com/🎉🎊party'],
  ['https://a.com/our-🎉-party', 'https://a.com/our-🎉-party'],
])('an address ends where it was typed to end: %s', (typed, address) => {
  expect(linkMessage(escapeMarkup(typed))).toContain(`href="${address}"`)
})

test.each([
  'see www.a.com/go?to=https://b.com/x, or b.com',
  'https://a.com/my%20file.pdf',
  'mailto:ann@a.com and //a.com/x',
  '(555) 123-4567☎(555) 765-4321',
])('no word of a text changes: %s', (typed) => {
  const linked = linkMessage(escapeMarkup(typed))
  expect(linked).toContain('<a href=')
  expect(textFromXML(linked)).toBe(typed)
})
