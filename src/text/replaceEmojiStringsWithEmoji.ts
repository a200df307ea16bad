import { EMOJI_NAMES } from './emojiNames'
import { EMOTICONS } from './emoticons'
import { readEmojiTable } from './readEmojiTable'

/** Addresses in tags may hold short names too; they have to stay as they are. */
const TAG_OR_SHORT_NAME = /<\/?[a-z][^<>]*>|:([a-z0-9+-][a-z0-9]*(?:[_-][a-z0-9]+)*):/gi

let emojiByName: ReadonlyMap<string, string> | null = null

function findByName(name: string): string | undefined {
  emojiByName ??= readEmojiTable(EMOJI_NAMES)
  return emojiByName.get(name)
}

/** In markup, "<3" is written as "&lt;3". */
const toPattern = (emoticon: string): string =>
  emoticon
    .replace(/[$()*+./?[\\\]^{|}-]/g, '\\$&')
    .replace('<', '(?:<|&lt;)')
    .replace('>', '(?:>|&gt;)')

const EMOTICON = new RegExp(
  `(\\s|^)(${[...EMOTICONS.keys()].map(toPattern).join('|')})(\\s|$)`,
  'gi',
)

/** Shows ":wave:" and emoticons between blanks as emoji, in plain text or markup. */
export function replaceEmojiStringsWithEmoji(text: string): string {
  return text
    .replace(TAG_OR_SHORT_NAME, (found, name?: string) => (name && findByName(name)) || found)
    .replace(EMOTICON, (found, before: string, emoticon: string, after: string) => {
      const emoji = EMOTICONS.get(emoticon.replace('&lt;', '<').replace('&gt;', '>'))
      return emoji ? before + emoji + after : found
    })
}
