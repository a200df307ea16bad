import { getRole } from '../access/roles'
import { segments } from '../entities/catalogue'
import type { DocumentRecord, DocumentType } from '../entities/records'
import { documentTypes, isDocumentType } from '../entities/records'
import { badRequest, notFound, ok } from '../http/answers'
import { route } from '../http/router'
import { signedIn } from '../http/signedIn'
import { drawPicture } from '../pictures/draw'
import { scenes } from '../pictures/scenes'
import { findReadable } from '../sync/read'

/** Whether anyone may open the document; who asks needs no sign-in, and learns nothing else. */
const visibility = (type: DocumentType) =>
  route('GET', `/api/public/${segments[type]}/:id/public-visibility`, (call, { store }) => {
    const document = store.get(type, call.parameters.id) as DocumentRecord | undefined
    return ok(Boolean(document && !document.deleted && getRole(store, document, '') === 'VISITOR'))
  })

/** The small picture of a document. A new picture has a new id. */
const picture = route(
  'GET',
  '/api/v2/images',
  signedIn((call, context, { _id }) => {
    const type = call.query('entityType') ?? ''
    if (!isDocumentType(type)) throw badRequest('"entityType" has to be that of a document.')
    const document = findReadable(context, type, call.query('entityId') ?? '', _id)
    const id = call.query('id') ?? ''
    if (document.imageId !== id || !Object.hasOwn(scenes, id)) throw notFound()
    const bytes = drawPicture(scenes[id] ?? [])
    return { status: 200, content: { type: 'image/png', bytes } }
  }),
)

export const documentRoutes = [...documentTypes.map(visibility), picture]
