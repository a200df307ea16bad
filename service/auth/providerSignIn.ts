import type { Context } from '../context'
import { type Answer, ok, Refusal } from '../http/answers'
import type { Call } from '../http/Call'
import { indexes } from '../store/indexes'
import type { Account } from '../store/tables'
import { type Identity, identityKey, type Provider, takeIdentity } from './identities'
import { finishSignIn, sendCode } from './signIn'
import { addAccount } from './signUp'
import { startSession } from './tokens'

/** Apple's accounts are told apart by status, all others by code. */
const UNKNOWN: Readonly<Record<Provider, Refusal>> = {
  google: new Refusal(400, 'GOOGLE_USER_NOT_FOUND'),
  facebook: new Refusal(400, 'FACEBOOK_USER_NOT_FOUND'),
  microsoft: new Refusal(400, 'NO_BRISKO_ACCOUNT_REGISTERED_FOR_MICROSOFT_ACCOUNT'),
  apple: new Refusal(401, 'NO_BRISKO_ACCOUNT_REGISTERED_FOR_APPLE_ACCOUNT'),
}

const readIdentity = (call: Call, context: Context, provider: Provider): Identity => {
  const identity = takeIdentity(context, provider, call.text('access_token'))
  if (!identity) throw new Refusal(400, 'AUTHENTICATION_FAILED')
  return identity
}

const isLinked = ({ identities = [] }: Account, provider: Provider, { id }: Identity) =>
  identities.includes(identityKey(provider, id))

const findAccount = ({ store }: Context, { email }: Identity) =>
  store.find(indexes.accountsByEmail, email)[0]

export function signInWithProvider(call: Call, context: Context, provider: Provider): Answer {
  const identity = readIdentity(call, context, provider)
  const account = findAccount(context, identity)
  if (!account) throw UNKNOWN[provider]
  // An address alone proves nothing: the account's owner has to have linked the two.
  if (!isLinked(account, provider, identity)) {
    const code = provider === 'google' ? 'GOOGLE_MARKETPLACE_FAILED' : 'EMAIL_ALREADY_REGISTERED'
    throw new Refusal(400, code)
  }
  if (!account.twoFactor) return finishSignIn(call, context, account)
  sendCode(context, account)
  return ok({ twoFactorAuthFactor: account.twoFactor })
}

/** The other service has checked the address, so nothing is left to confirm. */
export function signUpWithProvider(call: Call, context: Context, provider: Provider): Answer {
  const identity = readIdentity(call, context, provider)
  const account = findAccount(context, identity)
  if (account) {
    if (provider === 'apple') throw new Refusal(422, 'PROVIDER_ID_ALREADY_REGISTERED')
    const isKnown = isLinked(account, provider, identity)
    throw new Refusal(400, isKnown ? 'PROVIDER_ID_ALREADY_REGISTERED' : 'EMAIL_ALREADY_REGISTERED')
  }
  const { email, fullname, id } = identity
  const language = call.text('language') || 'en'
  const link = { identities: [identityKey(provider, id)], provider }
  const user = addAccount(context, { email, fullname, language }, link)
  return ok({ authToken: startSession(context, user._id) })
}
