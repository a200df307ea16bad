import type { EntityType } from '../../src/entities/EntityTypes'
import type { AttachmentRecord } from '../../src/models/attributeTypes'
import { getView } from '../access/views'
import type { Context } from '../context'
import { segments } from '../entities/catalogue'
import { notFound, ok } from '../http/answers'
import { route } from '../http/router'
import { signAddress } from '../http/signedAddress'
import { signedIn } from '../http/signedIn'
import { findReadable, isGone } from '../sync/read'

/** The files of an entity, as the asker sees them. Those of a message are kept with its chat. */
function findAttachments(
  context: Context,
  type: EntityType,
  id: string,
  userId: string,
): AttachmentRecord[] {
  const record = findReadable(context, type, id, userId)
  if (isGone(context.store, type, record)) throw notFound()
  if (type === 'DISCUSSION_MESSAGE') {
    return findAttachments(context, 'DISCUSSION', record.discussionId as string, userId)
  }
  const { attachments } = getView(context.store, type, record, userId)
  return Array.isArray(attachments) ? attachments : []
}

/** Links are written by users, who may have put anything there. */
const isOnWeb = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:/i.test(address) && URL.canParse(address)

const getThumbnails = (type: 'TASK' | 'PAPER_ITEM' | 'DISCUSSION', list: string) =>
  signedIn((call, context, { _id: userId }) => {
    const signAll = (id: string) =>
      findAttachments(context, type, id, userId).flatMap(({ _id, thumbnailUrl }) =>
        isOnWeb(thumbnailUrl) ? [[_id, signAddress(thumbnailUrl, call, context.clock)]] : [],
      )
    return ok(
      Object.fromEntries(call.queryList(list).map((id) => [id, Object.fromEntries(signAll(id))])),
    )
  })

/** The signed addresses of one file, and of its small picture when it has one. */
const withAddresses = (type: EntityType, answer: (url: string, thumbnailUrl?: string) => object) =>
  signedIn((call, context, { _id: userId }) => {
    const { id = '', attachmentId } = call.parameters
    const attachments = findAttachments(context, type, id, userId)
    const { url, thumbnailUrl } = attachments.find(({ _id }) => _id === attachmentId) ?? {}
    if (!isOnWeb(url)) throw notFound()
    const sign = (address: string) => signAddress(address, call, context.clock)
    return ok(answer(sign(url), isOnWeb(thumbnailUrl) ? sign(thumbnailUrl) : undefined))
  })

/** Leads to an uploaded file, or to wherever a link or a file kept elsewhere points. */
const getLocation = (type: EntityType) =>
  withAddresses(type, (url, mediumUrl) => ({ url, mediumUrl }))

const getThumbnail = (type: EntityType) =>
  withAddresses(type, (_, thumbnailDownloadUrl) => {
    if (!thumbnailDownloadUrl) throw notFound()
    return { thumbnailDownloadUrl }
  })

const thumbnailRoutes = [
  route('GET', '/api/v2/tasks/thumbnail-urls', getThumbnails('TASK', 'taskIds')),
  route('GET', '/api/v2/paper-items/thumbnail-urls', getThumbnails('PAPER_ITEM', 'paperItemIds')),
  route('GET', '/api/v2/discussions/thumbnail-urls', getThumbnails('DISCUSSION', 'discussionIds')),
]

const holders = [
  'TASK',
  'PAPER_ITEM',
  'PROJECT_BOARD_ITEM',
  'DISCUSSION',
  'DISCUSSION_MESSAGE',
] as const

export const attachmentRoutes = [
  ...thumbnailRoutes,
  ...holders.flatMap((type) => {
    const path = `/api/v2/${segments[type]}/:id/attachments/:attachmentId`
    return [
      route('GET', `${path}/url`, getLocation(type)),
      route('GET', `${path}/thumbnail-url`, getThumbnail(type)),
    ]
  }),
]
