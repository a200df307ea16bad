import { canRead } from '../access/readers'
import { mayPatch } from '../access/rights'
import { createToken } from '../auth/secrets'
import { findUserOfToken } from '../auth/tokens'
import type { Context } from '../context'
import { denied, notFound, ok, Refusal } from '../http/answers'
import { type Handler, route } from '../http/router'

/** 10 MiB. */
const MAX_PICTURE_BYTES = 10_485_760

/** Known by how they begin. Drawings (SVG) aren't among them: those can hold scripts. */
const KINDS = [
  { type: 'image/png', extension: 'png', start: /^\x89PNG\r\n/ },
  { type: 'image/jpeg', extension: 'jpg', start: /^\xff\xd8\xff/ },
  { type: 'image/gif', extension: 'gif', start: /^GIF8[79]a/ },
  { type: 'image/webp', extension: 'webp', start: /^RIFF[\s\S]{4}WEBP/ },
]

const OWNERS = ['TASK', 'PAPER_ITEM', 'PROJECT_BOARD_ITEM'] as const

/**
 * Takes a picture of notes. The editor is a page without an origin, so its token comes in the form. The
 * link stands in the notes for good and opens for everyone who reads them.
 */
const receive: Handler = async (call, context) => {
  const parts = await call.parts()
  const field = (name: string) => String(parts.get(name) ?? '')
  const user = findUserOfToken(context, field('authToken'))
  if (!user) throw denied()
  checkRight(context, field('entityType'), field('entityId'), user._id)

  const file = parts.get('file')
  if (!(file instanceof Blob)) throw new Refusal(415, 'NOT_A_PICTURE')
  if (file.size > MAX_PICTURE_BYTES) {
    throw new Refusal(413, 'FILESIZE_TOO_LARGE', { uploadByteLimit: MAX_PICTURE_BYTES })
  }
  const bytes = Buffer.from(await file.arrayBuffer())
  const start = bytes.toString('latin1', 0, 12)
  const kind = KINDS.find((each) => each.start.test(start))
  if (!kind) throw new Refusal(415, 'NOT_A_PICTURE')

  const _id = createToken()
  const filename = `picture.${kind.extension}`
  const { type: contentType } = kind
  context.store.transaction(() => {
    context.files.write(_id, bytes)
    context.store.put('UPLOAD', { _id, userId: user._id, filename, contentType, ticket: null })
  })
  return ok({ link: `${call.origin}/files/${_id}/${filename}` })
}

/** Whoever may change the notes may add pictures to them. */
function checkRight({ store }: Context, typeName: string, id: string, userId: string): void {
  const type = OWNERS.find((each) => each === typeName)
  const record = type && store.get(type, id)
  if (!record || record.deleted || !canRead(store, type, record, userId)) throw notFound()
  const patch = { op: 'UPDATE', path: '/tinymceNotes', value: '' } as const
  if (!mayPatch(store, type, record, patch, userId)) throw denied()
}

export const notesPictureRoutes = [route('POST', '/api/public/froala-upload', receive)]
