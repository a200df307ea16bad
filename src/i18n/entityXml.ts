import { escapeMarkup } from './escapeMarkup'

type EntityElement = {
  text: string | null | undefined
  type: string
  id: string | null | undefined
  /** Whether readers show the entity's name of their day instead of this text. */
  dynamicContent?: boolean
}

const DYNAMIC_CONTENT_TYPES = new Map([
  ['USER', 'USER_NAME'],
  ['PROJECT', 'PROJECT_NAME'],
  ['PAPER', 'PAPER_NAME'],
  ['TASK', 'TASK_NAME'],
  ['DISCUSSION', 'DISCUSSION_NAME'],
  ['PAPER_ITEM', 'PAPER_ITEM_TEXT'],
])

/** Names an entity inside entity markup. */
export function entityXml({ text, type, id, dynamicContent = true }: EntityElement): string {
  const attributes = [`type="${escapeMarkup(type)}"`, `id="${escapeMarkup(id)}"`]
  const dynamicContentType = DYNAMIC_CONTENT_TYPES.get(type)
  if (id && dynamicContent && dynamicContentType) {
    attributes.push(`dynamiccontenttype="${dynamicContentType}"`)
  }
  return `<entity ${attributes.join(' ')}>${escapeMarkup(text)}</entity>`
}

type DiscussionElement = {
  discussionName: string | null | undefined
  /** The data of the chat's notification or notice. */
  data: { discussionType?: string; parentId?: string | null; discussionId?: string | null }
  dynamicContent?: boolean
}

const PARENT_TYPES = ['PROJECT', 'PAPER', 'PROJECT_BOARD']

/** Names a chat, or the board or map that it belongs to, inside entity markup. */
export function getDiscussionEntityXml(options: DiscussionElement): string {
  const { discussionName, data, dynamicContent } = options
  const { discussionType, parentId, discussionId } = data
  const entity =
    discussionType && PARENT_TYPES.includes(discussionType)
      ? { type: discussionType, id: parentId }
      : { type: 'DISCUSSION', id: discussionId }
  return entityXml({ text: discussionName, ...entity, dynamicContent })
}
