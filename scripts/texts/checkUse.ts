import type { Texts } from '../../src/i18n/textRow'
import type { TextUse } from './readTextUses'

/** What is wrong with a place that shows a text. */
export function checkUse({ key, filled, drawsTags }: TextUse, areas: readonly Texts[]): string[] {
  if (key === null) return ['<Trans> takes texts, elements and named({ value }) only']
  const row = areas.find((area) => Object.hasOwn(area, key))?.[key]
  if (!row) return [`"${key}" has no row`]
  const problems = listPlaceholders(key, row.en !== undefined)
    .filter((name) => filled && !filled.includes(name))
    .map((name) => `"${key}" lacks a value for "${name}"`)
  if (!drawsTags && /<\d+>/.test(key)) problems.push(`"${key}" has tags, which only <Trans> draws`)
  return problems
}

function listPlaceholders(key: string, isPlural: boolean): string[] {
  const names = Array.from(key.matchAll(/\{\{(.*?)\}\}/g), ([, name]) => name)
  return isPlural && !names.includes('count') ? [...names, 'count'] : names
}
