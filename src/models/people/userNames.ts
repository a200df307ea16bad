import type { Translate } from '../../i18n/lookup'
import type { TextKey } from '../../i18n/tables'

const THEME_LABELS: Readonly<Record<string, TextKey>> = {
  DEFAULT: 'Modern',
  CLASSIC: 'Classic',
  OUTLINE: 'Outline',
  NEON: 'Neon',
}

export function getFirstName(name: unknown): string {
  return typeof name === 'string' ? (name.split(' ', 1)[0] ?? '') : ''
}

/** The first letters of the first and of the last word; an emoji counts as one letter. */
export function getInitials(name: unknown): string {
  const words = typeof name === 'string' ? name.split(' ') : []
  const outer = words.length > 1 ? [words[0], words.at(-1)] : words
  const initials = outer.map((word) => word?.match(/./u)?.[0] ?? '').join('')
  return initials.toUpperCase() || '?'
}

export function getThemeLabel(t: Translate, theme: string, suffix?: string): string {
  const label = THEME_LABELS[theme]
  if (!label) throw new Error(`No theme label defined for theme=${theme}`)
  return suffix ? `${t(label)} ${suffix}` : t(label)
}
