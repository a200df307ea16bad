import { device } from '../../platform/device/index.node'
import { openSansMap, robotoMap } from './advances'
import { getStringWidth } from './getStringWidth'
import { splitGraphemes } from './splitGraphemes'

test.each([
  ['Hello', 16, 'regular', 36],
  ['Hello', 16, 'bold', 39],
  ['é', 16, 'regular', 9],
  ['e\u0301', 16, 'regular', 9],
  ['👩‍👩‍👧', 16, 'bolditalic', 20],
  ['1️⃣', 16, 'regular', 20],
  ['Маркетинг', 100, 'bold', 583],
  ['\u2067שלום\u2069', 100, 'regular', 205],
  ['漢字', 16, 'regular', 32],
  ['a\nb', 16, 'italic', 18],
  ['a\r\n\tb', 16, 'regular', 18],
  ['12', 10, 'regular', 11],
  ['', 10, 'regular', 0],
] as const)('%j at %i in %s is %i wide', (text, fontSize, style, width) => {
  expect(getStringWidth(text, fontSize, style)).toBe(width)
})

test('both tables know every printable character, and iOS has its own', () => {
  expect([robotoMap.size, openSansMap.size]).toEqual([95, 95])
  jest.isolateModules(() => {
    const { device: iPhone } = require('../../platform/device/index.node')
    iPhone.systemName = 'ios'
    const { getStringWidth: getWidth } = require('./getStringWidth')
    expect([getWidth('0', 100, 'italic'), getWidth('W', 100, 'regular')]).toEqual([55, 93])
  })
  expect(device.systemName).toBe('android')
})

test('characters are split as people see them, in every script', () => {
  const characters = ['が', 'か\u3099', '한', '中', 'é', 'e\u0301', '👍🏽', '🇫🇷', '\r\n', 'ﾊﾞ', 'я']
  expect(splitGraphemes(characters.join(''))).toEqual(characters)
  for (const each of characters) expect(splitGraphemes(each)).toEqual([each])
})
