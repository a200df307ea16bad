import { CATEGORIES, findEmoji, getEmojiByCategory, searchEmoji, withSkinTone } from './emojiSet'
import { emojiWords as cy } from './words/cy'
import { emojiWords as fr } from './words/fr'
import { emojiWords as ja } from './words/ja'
import { emojiWords as ko } from './words/ko'
import { emojiWords as zh } from './words/zh_CN'

test('every emoji has its category, its name and words to find it by', () => {
  const lists = getEmojiByCategory()
  expect(lists.map((list) => list.length > 50)).toEqual(CATEGORIES.map(() => true))
  const all = lists.flat()
  expect(new Set(all.map(({ native }) => native)).size).toBe(all.length)
  expect(all.filter(({ id, name }) => !id || !name)).toEqual([])
  expect(lists.at(-1)?.at(-1)?.name).toMatch(/flag/)
})

test.each([
  [cy, 'cath', '🐱'],
  [fr, 'coeur', '❤️'],
  [fr, 'Allemagne', '🇩🇪'],
  [fr, 's’il te plaît', '🙏'],
  [fr, 'thumbs up', '👍'],
  [ja, '猫', '🐱'],
  [ja, 'ねこ', '🐱'],
  [ko, '피자', '🍕'],
])('finds by the words of a language: %#', (words, text, emoji) => {
  expect(searchEmoji(text, words).map(({ native }) => native)).toContain(emoji)
  expect(getEmojiByCategory(words).flat()).toHaveLength(getEmojiByCategory().flat().length)
})

test.each<[text: string, emoji: string, words?: string]>([
  ['thumbs up', '👍'],
  [':heart_eyes:', '😍'],
  ['Germany', '🇩🇪'],
  ['pizza', '🍕'],
  // Many others have these words in their names.
  ['heart', '❤️'],
  ['Sun ', '☀️'],
  ['coeur', '❤️', fr],
  ['ハート', '❤️', ja],
  ['하트', '❤️', ko],
  ['心', '❤️', zh],
])('finds "%s"', (text, emoji, words = '') =>
  expect(searchEmoji(text, words)[0]?.native).toBe(emoji),
)

test('a skin tone goes to everybody in the picture, and to nothing else', () => {
  const toned = ['👋', '☝️', '🤷‍♀️', '🧑‍🤝‍🧑', '🍕'].map((emoji) => withSkinTone(emoji, '🏾'))
  expect(toned).toEqual(['👋🏾', '☝🏾', '🤷🏾‍♀️', '🧑🏾‍🤝‍🧑🏾', '🍕'])
  expect(toned.map((emoji) => findEmoji(emoji)?.id)).toEqual([
    'wave',
    'point_up',
    'woman-shrugging',
    'people_holding_hands',
    'pizza',
  ])
})
