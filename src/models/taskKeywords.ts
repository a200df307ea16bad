import type { TaskContentModel } from './TaskContentModel'
import type { Operator } from './taskAttributes'

/** Tells of each task whether it holds the keywords, as they are written but in any letter case. */
export function holdsKeywords(
  keywords: readonly string[],
  operator: Operator = 'OR',
  withNotes = true,
): (task: TaskContentModel) => boolean {
  const wanted = keywords.map((keyword) => keyword.toLowerCase())
  return (task) => {
    const name = task.get('name')
    const notes = withNotes || !name ? task.getHtmlNotes() : ''
    if (!name && !notes) return false
    const texts = (withNotes ? [name, notes] : [name]).map((text) => text.toLowerCase())
    const isFound = (keyword: string) => texts.some((text) => text.includes(keyword))
    return operator === 'AND' ? wanted.every(isFound) : wanted.some(isFound)
  }
}
