import { mayPatch } from '../access/rights'
import { givePublicPassword, setPublicPassword } from '../auth/publicPassword'
import { segments } from '../entities/catalogue'
import { type DocumentRecord, type DocumentType, documentTypes } from '../entities/records'
import { denied, done, notFound } from '../http/answers'
import { route } from '../http/router'
import { signedIn } from '../http/signedIn'
import { findReadable } from '../sync/read'

const change = (type: DocumentType) =>
  route(
    'POST',
    `/api/v2/${segments[type]}/:id/public-password`,
    signedIn((call, context, { _id: userId }) => {
      const document = findReadable(context, type, call.parameters.id ?? '', userId)
      const { password } = call.body()
      const patch = { op: 'UPDATE', path: '/publicPassword', value: null } as const
      if (document.deleted) throw notFound()
      if (!mayPatch(context.store, type, document, patch, userId)) throw denied()
      setPublicPassword(context, type, document, password)
      return done
    }),
  )

const give = (type: DocumentType) =>
  route(
    'POST',
    `/api/v2/${segments[type]}/:id/public-auth`,
    signedIn((call, context, { _id: userId }) => {
      const document = context.store.get(type, call.parameters.id) as DocumentRecord | undefined
      if (!document || document.deleted) throw notFound()
      givePublicPassword(context, document, call.text('password'), userId, call.caller)
      return done
    }),
  )

/** What visitors of public documents have to know. */
export const publicPasswordRoutes = documentTypes.flatMap((type) => [change(type), give(type)])
