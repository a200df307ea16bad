/** Which of the user's own tags are offered: those that contain a text, or those that don't. */
export interface SuggestionFilter {
  text: string
  isContained: boolean
}

const MOST_SUGGESTIONS = 10

/** Tags that the user has used elsewhere, in their order. */
export const suggestTags = (
  ownTags: readonly string[],
  taskTags: readonly string[],
  { text, isContained }: SuggestionFilter,
): string[] =>
  ownTags
    .filter((tag) => !taskTags.includes(tag) && tag.includes(text) === isContained)
    .slice(0, MOST_SUGGESTIONS)

/** A comma ends a tag. What follows the last one is still being typed. */
export function splitTyped(text: string): { tags: string[]; rest: string } {
  const pieces = text.split(',')
  const rest = pieces.pop() ?? ''
  return { tags: pieces.map((piece) => piece.trim()).filter(Boolean), rest }
}
