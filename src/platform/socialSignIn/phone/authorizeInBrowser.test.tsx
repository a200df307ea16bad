import { hash } from 'node:crypto'
import { openAuthSessionAsync } from 'expo-web-browser'
import { readBuildSettings } from '../../buildSettings'
import { facebook } from './facebook'

jest.mock('expo-web-browser')
jest.mock('expo-crypto', () => {
  const { hash, randomFillSync } = jest.requireActual('node:crypto')
  return {
    ...jest.requireActual('expo-crypto/build/Crypto.types'),
    getRandomBytes: (count: number) => randomFillSync(new Uint8Array(count)),
    getRandomValues: randomFillSync,
    digestStringAsync: async (_: string, text: string) => hash('sha256', text, 'base64'),
  }
})

/** The user's answer on the service's page, as the address that leads back to the app. */
function answerWith(getAnswer: (asked: URLSearchParams) => string): URLSearchParams[] {
  const asked: URLSearchParams[] = []
  jest.mocked(openAuthSessionAsync).mockImplementation(async (url, redirect) => {
    const query = new URL(url).searchParams
    asked.push(query)
    return { type: 'success', url: `${redirect}?${getAnswer(query)}#_=_` }
  })
  return asked
}

beforeAll(() => Object.assign(readBuildSettings(), { FACEBOOK_APP_ID: '42' }))

test('only who asked can turn the code of a browser sign-in into a token', async () => {
  const send = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => Response.json({ access_token: 'theirs', token_type: 'bearer' }))
  const asked = answerWith((query) => `code=C&state=${query.get('state')}`)
  expect(await facebook.signIn()).toBe('theirs')
  const sent = new URLSearchParams(String(send.mock.calls[0]?.[1]?.body))
  expect(asked[0]?.get('redirect_uri')).toBe('fb42://authorize')
  expect(sent.get('code')).toBe('C')
  const challenge = hash('sha256', sent.get('code_verifier') ?? '', 'base64url')
  expect(asked[0]?.get('code_challenge')).toBe(challenge)

  answerWith(() => 'code=C&state=foreign')
  await expect(facebook.signIn()).rejects.toThrow('error')
  expect(send).toHaveBeenCalledTimes(1)
})

test('saying no on the page of the service is a cancel', async () => {
  answerWith((query) => `error=access_denied&state=${query.get('state')}`)
  expect(await facebook.signIn()).toBeNull()
})
