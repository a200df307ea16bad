import { maybeConvertEmojiSVGImageToPNG } from './maybeConvertEmojiSVGImageToPNG'

test.each([
  ['https://LOCALHOST:4400/emoji/svg/1f600.svg', 'https://LOCALHOST:4400/emoji/72x72/1f600.png'],
  ['localhost:4400/emoji/svg/1f600.svg', 'localhost:4400/emoji/72x72/1f600.png'],
  ['http://localhost:4400/emojis/svg/a.svg', 'http://localhost:4400/emojis/svg/a.svg'],
  ['https://elsewhere/localhost:4400/emoji/a.svg', 'https://elsewhere/localhost:4400/emoji/a.svg'],
])('%s becomes %s', (url, converted) => {
  expect(maybeConvertEmojiSVGImageToPNG(url)).toBe(converted)
})
