import { isSeparatorTyped, type RefusedTag, readTags, type TagRules } from './tagText'

/** A field that turns what is typed into tags. */
export interface TagField {
  tags: readonly string[]
  /** What has not become a tag yet. */
  text: string
  /** The text before its last change. */
  previousText: string
  /** The text was refused and is still wrong, so the user is told why. */
  isRefused: boolean
  selectedTag: string | null
}

export const emptyTagField: TagField = {
  tags: [],
  text: '',
  previousText: '',
  isRefused: false,
  selectedTag: null,
}

/** Adds what can become a tag; the rest stays in the field. */
export function submitText(field: TagField, rules: TagRules): TagField {
  const { added, rest, firstRefused } = readTags(field.text, field.tags, rules)
  return {
    ...field,
    tags: [...field.tags, ...added],
    text: rest,
    previousText: '',
    isRefused: firstRefused !== null,
  }
}

/** A typed space, comma or semicolon submits the text. Nobody is told of a mistake before that. */
export function typeTag(field: TagField, text: string, rules: TagRules): TagField {
  if (isSeparatorTyped(field.text, text)) {
    return submitText(rules.trySplit ? { ...field, text } : field, rules)
  }
  const isWrong = readTags(text, field.tags, rules).firstRefused !== null
  return {
    ...field,
    text,
    previousText: field.text,
    isRefused: field.isRefused && isWrong,
  }
}

/**
 * In an empty field, the key removes the last tag. The press that erases the last letter doesn't, also
 * where it is told only after the text has changed.
 */
export function pressBackspace(field: TagField): TagField {
  if (field.text !== '') return field
  if (field.previousText !== '') return { ...field, previousText: '' }
  return removeTag(field, field.tags.at(-1))
}

export const selectTag = (field: TagField, tag: string): TagField => ({
  ...field,
  selectedTag: field.selectedTag === tag ? null : tag,
})

export const removeTag = (field: TagField, removed: string | undefined): TagField => ({
  ...field,
  tags: field.tags.filter((tag) => tag !== removed),
  selectedTag: null,
})

/** What the user is told about, if anything. */
export const getRefusedTag = (field: TagField, rules: TagRules): RefusedTag | null =>
  field.isRefused ? readTags(field.text, field.tags, rules).firstRefused : null
