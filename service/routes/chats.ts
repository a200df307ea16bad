import { findMessages, getNewest } from '../entities/content'
import { Payload } from '../entities/Payload'
import { notFound, ok } from '../http/answers'
import { route } from '../http/router'
import { signedIn } from '../http/signedIn'
import { findReadable, isGone } from '../sync/read'

/** One page of a chat, newest first; `lt` is the time of the oldest message held. */
const history = route(
  'GET',
  '/api/v2/discussions/:id/discussion-messages',
  signedIn((call, context, { _id: userId }) => {
    const { store } = context
    const chat = findReadable(context, 'DISCUSSION', call.parameters.id ?? '', userId)
    if (isGone(store, 'DISCUSSION', chat)) throw notFound()
    const before = call.queryTime('lt')
    const messages = findMessages(store, chat, userId)
    const wanted = before ? messages.filter(({ createdAt }) => createdAt < before) : messages
    const page = getNewest(wanted)
    const payload = new Payload(store, userId).add('DISCUSSION_MESSAGE', page)
    return ok({ ...payload.toBody(['DISCUSSION_MESSAGE']), more: page.length < wanted.length })
  }),
)

export const chatRoutes = [history]
