import type { IconName } from '../icons/BKIcons'
import { CATEGORIES, type EmojiEntry, findEmoji, getEmojiByCategory } from './emojiSet'

export interface EmojiSection {
  label: 'Recently used' | (typeof CATEGORIES)[number]['label']
  icon: IconName
  emoji: EmojiEntry[]
}

/** What was taken before, then the categories. */
export function listSections(recent: readonly string[], words: string): EmojiSection[] {
  const byCategory = getEmojiByCategory(words)
  const categories = CATEGORIES.map(({ label, icon }, index) => ({
    label,
    icon,
    emoji: byCategory[index] ?? [],
  }))
  const known = recent.flatMap((native) => findEmoji(native, words) ?? [])
  if (known.length === 0) return categories
  return [{ label: 'Recently used', icon: 'emoji_recent', emoji: known }, ...categories]
}
