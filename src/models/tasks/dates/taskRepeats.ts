import type { Translate } from '../../../i18n/lookup'
import type { TextKey } from '../../../i18n/tables'

const TEXTS: Readonly<Record<string, TextKey | undefined>> = {
  DAY: '(Repeats every {{count}} days)',
  WEEKDAY: '(Repeats every {{count}} weekdays)',
  WEEK: '(Repeats every {{count}} weeks)',
  MONTH: '(Repeats every {{count}} months)',
  YEAR: '(Repeats every {{count}} years)',
}

/** How often a task repeats; empty for one that doesn't. */
export function getRecursionText(
  { type, frequency }: { type: string; frequency: number },
  t: Translate,
): string {
  const text = TEXTS[type]
  return text ? t(text, { count: frequency }) : ''
}
