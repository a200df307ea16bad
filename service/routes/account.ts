import { deleteAccount, mailDeletionCode } from '../auth/deleteAccount'
import { createOneTimeToken, takeOneTimeToken } from '../auth/oneTimeToken'
import { acceptPartnerTerms } from '../auth/signUp'
import type { Context } from '../context'
import { isEmail } from '../entities/users'
import { done, ok, Refusal, redirect } from '../http/answers'
import type { Call } from '../http/Call'
import { type Handler, route } from '../http/router'
import { signedIn } from '../http/signedIn'
import { html, page } from '../pages/page'
import { amend } from '../sync/amend'
import { addContacts } from '../sync/messages/contacts'
import { service } from '../sync/publish'

const REASONS = ['dont_use_it', 'dont_like_it', 'another_account', 'too_many_emails']

function invite(call: Call, context: Context, userId: string) {
  const { contactEmails } = call.body()
  const emails = Array.isArray(contactEmails) ? contactEmails.map(String) : []
  if (emails.length === 0 || !emails.every((email) => isEmail(email.trim()))) {
    throw new Refusal(400, 'VALIDATION_ERROR')
  }
  addContacts(context, { emails }, service(userId))
  return done
}

function checkReason(call: Call): void {
  const reason = call.text('reason')
  if (reason && !REASONS.includes(reason)) throw new Refusal(400, 'VALIDATION_ERROR')
  if (reason === 'dont_like_it' && !call.text('additionalDetails').trim()) {
    throw new Refusal(400, 'DELETE_ACCOUNT_FEEDBACK_MISSING')
  }
}

/** Opens a page of the account site for whom the app has sent there. */
const enter: Handler = (call, context) => {
  const user = takeOneTimeToken(context, call.query('token') ?? '')
  if (!user) return redirect('/account/')
  // Only pages of this site, never another one.
  const target = /^(\/(?!\/)[\w/-]*)(#[\w-]+)?$/.exec(call.query('continue') ?? '')
  const [, path = '/', anchor = ''] = target ?? []
  // With the key, a page can change something for its user.
  const key = createOneTimeToken(context, user._id)
  const query = new URLSearchParams({ for: user.fullname, key })
  return redirect(`/account${path}?${query}${anchor}`)
}

const pages: Readonly<Record<string, [title: string, text: string]>> = {
  '': ['Your account', 'Here you change your name, your address and your password.'],
  updates: ['E-mail preferences', 'Here you choose which mails you get.'],
  contacts: ['Contacts', 'Here you bring in contacts from other services.'],
  transfers: ['Transfers', 'Here you take over what others want to give you.'],
  team: ['Your team', 'Here you answer invitations, and see who is in your team.'],
}

const show =
  ([title, text]: [string, string]): Handler =>
  (call) => {
    const name = call.query('for')
    const greeting = name ? `You are signed in as ${name}.` : 'You are not signed in here.'
    return page({
      title,
      content: html`<p>${text}</p><p>The local service only has this short page.</p><p>${greeting}</p>`,
    })
  }

export const accountRoutes = [
  route(
    'POST',
    '/auth/signup/accept-partner-terms',
    signedIn((_call, context, user) => {
      acceptPartnerTerms(context, user)
      return ok({ accepted: true })
    }),
  ),
  route(
    'POST',
    '/api/v2/add-user-contacts',
    signedIn((call, context, { _id }) => invite(call, context, _id)),
  ),
  route(
    'POST',
    '/api/v2/update-marketing-emails-v2',
    signedIn((_call, context, { _id }) => {
      amend(context, 'USER', _id, { needToUpdateMarketingEmailsV2: false })
      return done
    }),
  ),
  route(
    'POST',
    '/api/v2/update-user-fullname',
    signedIn((call, context, { _id }) => {
      const fullname = call.text('fullname').trim()
      if (!fullname) throw new Refusal(403, 'FULLNAME_MISSING')
      amend(context, 'USER', _id, { fullname })
      return done
    }),
  ),
  route(
    'POST',
    '/api/v2/request-delete-account',
    signedIn((_call, context, user) => {
      mailDeletionCode(context, user)
      return done
    }),
  ),
  route(
    'POST',
    '/api/v2/delete-account',
    signedIn((call, context, user) => {
      checkReason(call)
      deleteAccount(context, user, call.text('token'))
      return done
    }),
  ),
  route('GET', '/account/auth-one-time', enter),
  route('GET', '/account', show(pages[''] as [string, string])),
  ...Object.entries(pages).map(([name, texts]) => route('GET', `/account/${name}`, show(texts))),
]
