import { DomUtils } from 'htmlparser2'
import { escapeMarkup } from '../../i18n/escapeMarkup'
import type { MarkupElement } from '../../text/briskoXML'
import { clipAndEscape } from './clipAndEscape'
import type { Names, Reader } from './findNames'

/** A reader who knows what the entities are called now. */
export type NamedReader = Reader & { names: Names }

const MAX_NAME_LENGTH = 160
const MAX_PERSON_LENGTH = 30

type Link = { path: string; className: string; query?: string }

const CHAT: Link = { path: '/chat/', className: 'discussion-link' }
const WHITEBOARD: Link = { path: '/whiteboards/', className: 'project-board-link' }

const LINKS = new Map<string | undefined, Link>([
  ['PROJECT', { path: '/projects/', className: 'project-link' }],
  ['TASK', { path: '/tasks/', className: 'task-link' }],
  ['PROJECT_BOARD', WHITEBOARD],
  ['PROJECT_BOARD_ITEM', WHITEBOARD],
  ['PAPER', { path: '/mindmaps/', className: 'paper-link' }],
  ['PAPER_ITEM', { path: '/branches/', className: 'paper-item-link', query: '?tab=COMMENT' }],
  ['DISCUSSION', CHAT],
  ['USER', CHAT],
])

/** The entity that a press on an element opens. */
function getTargetId({ attribs }: MarkupElement, { entityManager }: Reader): string | undefined {
  const { type, id } = attribs
  if (!id) return undefined
  if (type === 'USER') {
    return entityManager.getCollection('DISCUSSION').getOneToOneByUserId(entityManager, id)?.id
  }
  if (type === 'PROJECT_BOARD_ITEM') {
    return entityManager.getCollection(type).get(id)?.getProjectBoardId()
  }
  return id
}

function getName({ attribs }: MarkupElement, text: string, { names }: NamedReader): string {
  return names.get(`${attribs.type}-${attribs.id}`) ?? text
}

const isInbox = ({ attribs }: MarkupElement, { entityManager }: Reader): boolean =>
  attribs.type === 'PROJECT' &&
  Boolean(attribs.id) &&
  attribs.id === entityManager.getCollection('PROJECT').findInbox()?.id

/** What stands for an entity in display markup: its name, as a link where it has a screen. */
export function renderEntity(element: MarkupElement, reader: NamedReader): string {
  const { type, mention } = element.attribs
  const text = DomUtils.textContent(element)
  if (type === 'USER' && mention) {
    return `<span class="mention">${clipAndEscape({ text, maxLength: MAX_PERSON_LENGTH })}</span>`
  }
  if (isInbox(element, reader)) return escapeMarkup(reader.t('Inbox'))
  const name = clipAndEscape({
    text: getName(element, text, reader),
    maxLength: type === 'USER' || type === 'DISCUSSION' ? MAX_PERSON_LENGTH : MAX_NAME_LENGTH,
    wrapInSpan: type === 'DISCUSSION',
  })
  const link = LINKS.get(type)
  const target = escapeMarkup(getTargetId(element, reader))
  if (!link || !target) return name
  const { path, className, query = '' } = link
  return `<a href="${path}${target}${query}" class="${className}" data-id="${target}">${name}</a>`
}
