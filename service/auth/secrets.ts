import { createHash, randomBytes, randomInt, scryptSync, timingSafeEqual } from 'node:crypto'

/** Cheap, because this service holds made-up people; each hash tells the cost it was made with. */
const COST = 1024

export const hashSecret = (secret: string): string =>
  createHash('sha256').update(secret).digest('base64url')

export const createToken = (): string => randomBytes(32).toString('base64url')

/** Six digits, as people type them from a message. */
export const createCode = (): string => String(randomInt(1_000_000)).padStart(6, '0')

export function hashPassword(password: string): string {
  const salt = randomBytes(16).toString('base64url')
  return `${COST}.${salt}.${derive(password, salt, COST)}`
}

export function isPassword(password: string, hash: string): boolean {
  const [cost = '', salt = '', expected = ''] = hash.split('.')
  return isSame(derive(password, salt, Number(cost)), expected)
}

/** Takes as long for a near miss as for a far one. */
export function isSame(a: string, b: string): boolean {
  return timingSafeEqual(Buffer.from(hashSecret(a)), Buffer.from(hashSecret(b)))
}

const derive = (password: string, salt: string, cost: number) =>
  scryptSync(password, salt, 32, { N: cost }).toString('base64url')
