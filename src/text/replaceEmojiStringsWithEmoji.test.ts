import { EMOTICONS } from './emoticons'
import { replaceEmojiStringsWithEmoji } from './replaceEmojiStringsWithEmoji'

test.each([
  ['a:globe_with_meridians:b :+1: :no_such_name: :Wave:', 'a🌐b 👍 :no_such_name: :Wave:'],
  [
    '<a href="x:wave:y" class="c">x:wave:y</a> 1 < 2 :wave:',
    '<a href="x:wave:y" class="c">x👋y</a> 1 < 2 👋',
  ],
  [':-) yes:-) :p', '🙂 yes:-) 😛'],
  [':) :)', '🙂 :)'],
  [':)  :)', '🙂  🙂'],
  ['I &lt;3 you\n&gt;:(', 'I ❤️ you\n😠'],
  ['\\O/', '🙆'],
  ['a) b) c)', 'a) b) c)'],
])('%j becomes %j', (text, replaced) => {
  expect(replaceEmojiStringsWithEmoji(text)).toBe(replaced)
})

test('a text that looks like a very long name takes no time', () => {
  const text = `:${'a'.repeat(50_000)}!`
  expect(replaceEmojiStringsWithEmoji(text)).toBe(text)
})

test('each emoticon stands for itself alone', () => {
  for (const [emoticon, emoji] of EMOTICONS) {
    expect(replaceEmojiStringsWithEmoji(`(${emoticon} ${emoticon}`)).toBe(`(${emoticon} ${emoji}`)
  }
})
