import type { Context } from '../context'
import { createToken, hashSecret } from './secrets'
import { keepSecret, takeSecret } from './tokens'

export const providers = ['google', 'facebook', 'microsoft', 'apple'] as const

export type Provider = (typeof providers)[number]

export const providerNames: Readonly<Record<Provider, string>> = {
  google: 'Google',
  facebook: 'Facebook',
  microsoft: 'Microsoft',
  apple: 'Apple',
}

/** Somebody as another service knows them. */
export interface Identity {
  id: string
  fullname: string
  email: string
  /** What happens when they sign in, for who tries it out. */
  note: string
}

/** Those who can sign in at the stand-in for other services. */
export const identities: readonly Identity[] = [
  { id: 'grace', fullname: 'Grace Okafor', email: 'grace@tovra.test', note: 'has an account' },
  { id: 'sam', fullname: 'Sam Reed', email: 'sam@example.test', note: 'has no account yet' },
  {
    id: 'aiko',
    fullname: 'Aiko Tanaka',
    email: 'aiko@tovra.test',
    note: 'has an account with a password',
  },
  {
    id: 'jonas',
    fullname: 'Jonas Weber',
    email: 'jonas@tovra.test',
    note: 'has an account that also asks for a code',
  },
]

/** These have linked their accounts. */
export const linkedIdentities: ReadonlySet<string> = new Set(['grace', 'jonas'])

/** Names somebody at one of the services: each gives out ids of its own. */
export const identityKey = (provider: Provider, id: string) => `${provider}/${id}`

const LIFETIME = 10 * 60_000

const purposeOf = (provider: Provider, token: string) => `${provider}/${hashSecret(token)}`

/** What the other service would give the app; good for one sign-in. */
export function createAccessToken(context: Context, provider: Provider, { id }: Identity): string {
  const token = createToken()
  keepSecret(context, purposeOf(provider, token), token, id, LIFETIME)
  return token
}

export function takeIdentity(
  context: Context,
  provider: Provider,
  token: string,
): Identity | undefined {
  const purpose = purposeOf(provider, token)
  const id = context.store.get('SECRET', purpose)?.userId
  if (!takeSecret(context, purpose, token)) return undefined
  return identities.find((identity) => identity.id === id)
}
