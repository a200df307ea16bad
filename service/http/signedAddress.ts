import { hashSecret, isSame } from '../auth/secrets'
import type { Clock } from '../context'
import { denied } from './answers'
import type { Call } from './Call'

const LIFETIME = 60 * 60

/** Only who was told a file's lasting address can sign it, so that is the secret. */
const sign = (path: string, end: string) => hashSecret(`${path} ${end}`)

/** Lets anyone open one of the service's own files for an hour. Other addresses stay as they are. */
export function signAddress(address: string, { origin }: Call, clock: Clock): string {
  const url = new URL(address)
  if (url.origin !== origin) return address
  const end = String(Math.floor(clock.now() / 1000) + LIFETIME)
  url.searchParams.set('Expires', end)
  url.searchParams.set('Signature', sign(url.pathname, end))
  return url.href
}

/** Refuses a signed address whose time is over, or whose end has been changed. */
export function checkSignature(call: Call, clock: Clock): void {
  const end = call.query('Expires')
  if (end === null) return
  const isRight = isSame(call.query('Signature') ?? '', sign(call.url.pathname, end))
  if (!isRight || Number(end) * 1000 < clock.now()) throw denied()
}
