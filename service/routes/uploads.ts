import { createToken, hashSecret, isSame } from '../auth/secrets'
import type { Context } from '../context'
import { denied, notFound, ok, Refusal } from '../http/answers'
import type { Call } from '../http/Call'
import { type Handler, route } from '../http/router'
import { checkSignature } from '../http/signedAddress'
import { signedIn } from '../http/signedIn'

/** The same limit that clients test before they ask: 21 MiB. */
const MAX_FILE_BYTES = 22_020_096

/**
 * Gives an address for one PUT and the lasting one. The lasting address can't be guessed, so it
 * opens without a token, as pictures and downloads need it.
 */
const reserve = signedIn((call, context, { _id: userId }) => {
  const { filesize } = call.body()
  if (typeof filesize === 'number' && filesize > MAX_FILE_BYTES) throw tooLarge()
  const _id = createToken()
  const ticket = createToken()
  const filename = call.text('filename').toWellFormed() || 'file'
  const given = call.text('contentType')
  const contentType = /^[ -~]+$/.test(given) ? given : 'application/octet-stream'
  const url = `${call.origin}/files/${_id}/${encodeURIComponent(filename)}`
  const upload = { _id, userId, filename, contentType, url, ticket: hashSecret(ticket) }
  context.store.put('UPLOAD', upload)
  return ok({ authorizedUrl: `${call.origin}/uploads/${_id}?ticket=${ticket}`, url })
})

const tooLarge = () => new Refusal(400, 'FILESIZE_TOO_LARGE', { uploadByteLimit: MAX_FILE_BYTES })

const receive: Handler = (call, context) => {
  const upload = findUpload(call, context)
  const ticket = hashSecret(call.query('ticket') ?? '')
  if (!upload.ticket || !isSame(ticket, upload.ticket)) throw denied()
  if (call.content.length > MAX_FILE_BYTES) throw tooLarge()
  context.files.write(upload._id, call.content)
  context.store.put('UPLOAD', { ...upload, ticket: null })
  return ok({})
}

/**
 * What a browser opens by itself. Of anything else, such as pages and drawings (SVG), a stranger could make a false
 * sign-in under the service's address.
 */
const SHOWN =
  /^(image\/(?!svg)[\w.+-]+|(audio|video)\/[\w.+-]+|application\/pdf|text\/plain)(;[^,]*)?$/i

const serve: Handler = (call, context) => {
  checkSignature(call, context.clock)
  const upload = findUpload(call, context)
  const bytes = upload.ticket ? null : context.files.read(upload._id)
  if (!bytes) throw notFound()
  const { contentType: type } = upload
  return { status: 200, content: { type, bytes, isDownload: !SHOWN.test(type) } }
}

function findUpload(call: Call, { store }: Context) {
  const upload = store.get('UPLOAD', call.parameters.id)
  if (!upload) throw notFound()
  return upload
}

export const uploadRoutes = [
  route('POST', '/api/v2/uploads', reserve),
  route('POST', '/api/v2/database-dumps', reserve),
  route('PUT', '/uploads/:id', receive),
  route('GET', '/files/:id/:filename', serve),
]
