import { createOneTimeToken } from '../auth/oneTimeToken'
import { checkCode, checkPassword, finishSignIn, sendCode, takeRecoveryCode } from '../auth/signIn'
import { confirmEmail, findAccountOfLink, signUp } from '../auth/signUp'
import { endSession, findUserOfToken, startSession } from '../auth/tokens'
import { createUser } from '../entities/users'
import { done, ok } from '../http/answers'
import { type Handler, route } from '../http/router'
import { signedIn } from '../http/signedIn'
import { html, page } from '../pages/page'
import { createEntity } from '../sync/changes'
import { service } from '../sync/publish'
import { findChannel } from '../sync/receive'
import { freeNotesOfClient } from '../sync/takenNotes'

const logIn: Handler = (call, context) => {
  const account = checkPassword(call, context)
  if (!account.twoFactor) return finishSignIn(call, context, account)
  sendCode(context, account)
  return ok({ twoFactorAuthFactor: account.twoFactor })
}

const logInWithCode: Handler = (call, context) => {
  const account = checkPassword(call, context)
  checkCode(context, account, call.text('token'))
  return finishSignIn(call, context, account)
}

const logInWithRecoveryCode: Handler = (call, context) => {
  const account = checkPassword(call, context)
  takeRecoveryCode(context, account, call.text('code'))
  return finishSignIn(call, context, account)
}

const resendCode: Handler = (call, context) => {
  sendCode(context, checkPassword(call, context))
  return done
}

/** An anonymous visitor of public maps: a user without an account and without an inbox. */
const visit: Handler = (_call, context) => {
  // Their device knows which language they read.
  const user = createUser(context, { fullname: 'Public User', status: 'ANON', language: '' })
  createEntity(context, 'USER', user, service())
  return ok({ authToken: startSession(context, user._id) })
}

const askForPassword = (problem = '') =>
  page({
    title: 'Confirm your address',
    content: html`<p>${problem}</p><form method="post">
      <label for="password">The password that you signed up with</label>
      <input id="password" name="password" type="password" autocomplete="current-password" required>
      <button>Confirm</button></form>
      <p>You haven’t signed up? Then somebody else has, with your address.
      <a href="/auth/forgotten-password">Choose a new password</a>, and the account is yours alone.</p>`,
  })

/** Who opens the link twice reads the same again. */
const confirm: Handler = (call, context) => {
  const account = findAccountOfLink(context, call.query('user') ?? '', call.query('token') ?? '')
  if (!account) {
    return page({
      title: 'This link has expired',
      content: html`<p>Sign in to the app. If your address isn’t confirmed yet, you get another link.</p>`,
    })
  }
  if (!account.isConfirmed) {
    if (call.method === 'GET') return askForPassword()
    if (!confirmEmail(context, account, call.field('password'))) {
      return askForPassword('This is not the password.')
    }
  }
  return page({
    title: 'Thank you, your address is confirmed',
    content: html`<p>Go back to the app.</p>`,
  })
}

export const authRoutes = [
  route('POST', '/auth/login', logIn),
  route('POST', '/auth/login/two-factor', logInWithCode),
  route('POST', '/auth/login/two-factor/recovery', logInWithRecoveryCode),
  route('POST', '/auth/resend-two-factor-auth-token', resendCode),
  route('POST', '/auth/signup', (call, context) => {
    const userId = signUp(call, context)
    return ok({ authToken: startSession(context, userId) })
  }),
  route('GET', '/auth/confirm-email', confirm),
  route('POST', '/auth/confirm-email', confirm),
  route('POST', '/auth/public', visit),
  route('POST', '/auth/logout', (call, context) => {
    const user = findUserOfToken(context, call.token)
    const channel = user && findChannel(context, user._id, call.clientId)
    if (channel) {
      context.store.remove('CHANNEL', channel._id)
      freeNotesOfClient(context, channel.clientId)
    }
    endSession(context, call.token)
    return done
  }),
  route(
    'POST',
    '/auth/auth-tokens',
    signedIn((_call, context, { _id }) => ok({ authToken: createOneTimeToken(context, _id) })),
  ),
]
