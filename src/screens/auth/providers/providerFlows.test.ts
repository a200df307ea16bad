import type { ApiResponse } from '../../../api/types'
import { appInstance } from '../../../app/appInstance'
import { alerts } from '../../../platform/alerts/index.node'
import { signedOutOf, useSocialAccounts } from '../../../platform/socialSignIn/index.node'
import { logInWith, type Provider, signUpWith } from './providerFlows'

const sent: [route: string, body: unknown][] = []
let answer: ApiResponse
let steps: string[]

const host = {
  isOpen: { current: true },
  onToken: () => steps.push('token'),
  onEnd: () => steps.push('end'),
  onAnswer: ({ status }: ApiResponse) => steps.push(`answer ${status}`),
}

/** Stands for every call of the authentication service. */
const auth = new Proxy(
  {},
  {
    get: (_, route: string) => (body: unknown, done: (response: ApiResponse) => void) => {
      sent.push([route, body])
      done(answer)
    },
  },
)

const settled = () => new Promise((resolve) => setTimeout(resolve))

beforeEach(() => {
  jest.spyOn(console, 'warn').mockReturnValue()
  Object.assign(appInstance, { service: { auth: () => auth } })
  answer = { status: 200, body: { authToken: 'ours' } }
  host.isOpen.current = true
  steps = []
  sent.length = 0
  alerts.length = 0
})

test.each<[Provider, string]>([
  ['google', 'Google'],
  ['facebook', 'Facebook'],
  ['microsoft', 'Microsoft'],
])('a %s account signs in and up', async (provider, name) => {
  useSocialAccounts({ [provider]: async () => 'theirs' })
  logInWith(provider, host)
  await settled()
  signUpWith(provider, { marketingEmails: false }, host)
  await settled()
  expect(sent).toEqual([
    [`native${name}Login`, { access_token: 'theirs' }],
    [`native${name}Signup`, { access_token: 'theirs', marketingEmails: false, language: 'en' }],
  ])
  expect(steps).toEqual(['token', 'answer 200', 'token', 'answer 200'])
  expect(signedOutOf).toEqual([])
})

test('a refused account is left, so that the next attempt can take another', async () => {
  useSocialAccounts({ google: async () => 'theirs' })
  answer = { status: 400, body: null }
  logInWith('google', host)
  await settled()
  expect([steps, signedOutOf, alerts]).toEqual([['token', 'answer 400'], ['google'], []])
})

test.each<[string, Provider, () => Promise<string | null>, string[]]>([
  ['cancelled at Facebook', 'facebook', async () => null, []],
  ['cancelled at Google', 'google', async () => null, ['Error logging in with Google']],
  ['cancelled at Microsoft', 'microsoft', async () => null, ['Error logging in with Microsoft']],
  [
    'failed at Facebook',
    'facebook',
    () => Promise.reject(new Error('no token')),
    ['Error logging in with Facebook'],
  ],
])('%s: back to the screen, nothing sent', async (_, provider, signIn, titles) => {
  useSocialAccounts({ [provider]: signIn })
  logInWith(provider, host)
  await settled()
  expect(alerts.map(({ title }) => title)).toEqual(titles)
  expect([steps, sent]).toEqual([['end'], []])
})

test('nothing is sent or shown for a screen that has closed meanwhile', async () => {
  useSocialAccounts({ google: async () => 'theirs', microsoft: async () => null })
  host.isOpen.current = false
  logInWith('google', host)
  logInWith('microsoft', host)
  await settled()
  expect([steps, sent, alerts]).toEqual([[], [], []])
})
