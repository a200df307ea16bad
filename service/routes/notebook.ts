import { canRead } from '../access/readers'
import { createOneTimeToken, takeOneTimeToken } from '../auth/oneTimeToken'
import type { Context } from '../context'
import type { UserRecord } from '../entities/records'
import { type Answer, done, notFound, ok, Refusal, redirect } from '../http/answers'
import type { Call } from '../http/Call'
import { type Handler, route } from '../http/router'
import { signedIn } from '../http/signedIn'
import {
  addNote,
  connections,
  deleteNote,
  EVERNOTE,
  findNote,
  findRefusal,
  getAccount,
  isNoteDeleted,
  notebooks,
  refusals,
  setAccount,
} from '../notebook/account'
import { type Html, html, page } from '../pages/page'
import { amend } from '../sync/amend'

/** Never a 401, which would sign the user out here. */
const refuse = (code: string) => new Refusal(403, code, { service: EVERNOTE })

type Answerer = (call: Call, context: Context, user: UserRecord) => Answer

/** A call that the outside service has to allow. */
const connected = (handle: Answerer) =>
  signedIn((call, context, user) => {
    const refusal = findRefusal(context, user)
    if (refusal) throw refuse(refusal)
    return handle(call, context, user)
  })

const send: Answerer = (call, context, { _id: userId }) => {
  const { taskId = '', notebookGuid } = call.parameters
  const task = context.store.get('TASK', taskId)
  if (!task || task.deleted || !canRead(context.store, 'TASK', task, userId)) {
    throw refuse('PERMISSION_DENIED')
  }
  if (notebooks.every(({ guid }) => guid !== notebookGuid)) throw refuse('USER_ERROR')
  addNote(context, userId, taskId, (guid) => `${call.origin}/evernote/notes/${guid}`)
  return done
}

const checkNote: Answerer = ({ parameters }, context, { _id: userId }) => {
  const note = findNote(context, parameters.noteGuid)
  if (note?.userId !== userId) throw refuse('USER_ERROR')
  if (!isNoteDeleted(context, note)) return done
  // The task can then be sent again.
  amend(context, 'USER_TASK_DATA', note._id, { deleted: true })
  return new Refusal(404, 'NOT_FOUND', { service: EVERNOTE }).toAnswer()
}

const NOT_THERE = { status: 404, title: 'This note doesn’t exist', content: html`` }

const showNote: Handler = ({ parameters }, context) => {
  const note = findNote(context, parameters.noteGuid)
  if (!note || isNoteDeleted(context, note)) return page(NOT_THERE)
  return page({
    title: context.store.get('TASK', note.taskId)?.name ?? '',
    content: html`<p>This page of the local service stands in for the note at Evernote.</p>
      <form method="post"><button class="quiet">Delete the note</button></form>`,
  })
}

const removeNote: Handler = (call, context) => {
  const note = findNote(context, call.parameters.noteGuid)
  if (!note) throw notFound()
  deleteNote(context, note)
  return redirect(call.url.pathname)
}

const buttons = (name: string, choices: object, chosen: unknown): Html[] =>
  Object.entries(choices).map(
    ([value, label]) =>
      html`<button name="${name}" value="${value}" class="${value === chosen ? '' : 'quiet'}">
        ${label}<small>${value}</small></button>`,
  )

/** Where people connect their accounts, and try out what the outside service may answer. */
const showIntegrations: Handler = (call, context) => {
  const user = takeOneTimeToken(context, call.query('key') ?? '')
  const title = 'Integrations'
  if (!user) {
    const content = html`<p>You are not signed in here. Open this page from the app.</p>`
    return page({ title, content })
  }
  const { refusal } = getAccount(context, user._id)
  const answers = { NONE: 'All is well', ...refusals }
  return page({
    title,
    content: html`<p>You are signed in as ${user.fullname}.</p>
      <form method="post" id="evernote">
      <input type="hidden" name="key" value="${createOneTimeToken(context, user._id)}">
      <p>The local service stands in for Evernote. Your account there:</p>
      ${buttons('status', connections, user.evernoteStatus)}
      <p>What Evernote answers from now on:</p>
      ${buttons('refusal', answers, refusal ?? 'NONE')}</form>`,
  })
}

const changeIntegrations: Handler = (call, context) => {
  const user = takeOneTimeToken(context, call.field('key'))
  if (!user) return redirect(call.url.pathname)
  const read = (name: string) => call.field(name) || undefined
  setAccount(context, user, { status: read('status'), refusal: read('refusal') })
  const key = createOneTimeToken(context, user._id)
  return redirect(`${call.url.pathname}?key=${encodeURIComponent(key)}`)
}

export const notebookRoutes = [
  route(
    'GET',
    '/evernote/get-evernote-notebooks',
    connected(() => ok({ notebooks })),
  ),
  route('POST', '/evernote/tasks/:taskId/send-to-evernote/:notebookGuid', connected(send)),
  route('POST', '/evernote/check-evernote-mapping/:noteGuid', connected(checkNote)),
  route('GET', '/evernote/notes/:noteGuid', showNote),
  route('POST', '/evernote/notes/:noteGuid', removeNote),
  // The same switches for tests.
  route(
    'POST',
    '/evernote/stand-in',
    signedIn((call, context, user) => {
      const read = (name: string) => call.text(name) || undefined
      setAccount(context, user, { status: read('status'), refusal: read('refusal') })
      return done
    }),
  ),
  route('GET', '/account/integrations', showIntegrations),
  route('POST', '/account/integrations', changeIntegrations),
]
