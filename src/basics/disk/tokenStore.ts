import { readBuildSettings } from '../../platform/buildSettings'
import { newId } from '../../platform/random'
import { secureStore } from '../../platform/secureStore'
import { Store } from './store'
import { TOKEN_ENTRY } from './tokenEntry'

/*
 * Each entry of the credential store has a key of the system's, and Android may spoil one for good: then it
 * neither reads nor writes. So the auth token can move to another entry, whose name is no secret.
 */
const NAME = 'tokenService'

const getService = (): string => Store.read<string>(NAME) ?? TOKEN_ENTRY.service

const chooseService = (): string => `${TOKEN_ENTRY.service}-${newId()}`

/** Null when there is none; fails when the store can't be read. */
export async function readToken(): Promise<string | null> {
  const entry = await secureStore.getPassword(getService())
  return entry?.password || null
}

export async function storeToken(token: string | null): Promise<void> {
  const service = getService()
  if (!token) return secureStore.resetPassword(service)
  try {
    await write(service, token)
  } catch {
    const other = chooseService()
    await write(other, token)
    await moveTo(other)
  }
}

/** The next sign-in gets another entry. */
export const giveUpToken = (): Promise<void> => moveTo(chooseService())

const write = (service: string, token: string): Promise<void> =>
  secureStore.setPassword(service, TOKEN_ENTRY.username, token, readBuildSettings().KEYCHAIN_GROUP)

async function moveTo(service: string): Promise<void> {
  const former = getService()
  await new Promise((resolve) => Store.set(NAME, service, resolve))
  await secureStore.resetPassword(former).catch(() => {})
}
