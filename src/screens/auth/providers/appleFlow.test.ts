import type { ApiResponse } from '../../../api/types'
import { appInstance } from '../../../app/appInstance'
import { alerts } from '../../../platform/alerts/index.node'
import type { AppleCredential } from '../../../platform/appleSignIn'
import { secureStore } from '../../../platform/secureStore'
import { continueWithApple } from './appleFlow'

const credential: AppleCredential = {
  givenName: 'Ann',
  familyName: 'Lee',
  email: 'ann@example.com',
  authorizationCode: 'code',
  user: '001.apple',
}

/** Runs the flow with what Apple gives, or without anything, and with the service's answer. */
async function run(given: Partial<AppleCredential> | null, status: number) {
  const sent: unknown[] = []
  const passedOn: (number | 'end')[] = []
  alerts.length = 0
  const answerTo = (route: string) => (body: object, done: (response: ApiResponse) => void) => {
    sent.push({ route, ...body })
    done({ status, body: null })
  }
  const auth = { appleSignin: answerTo('login'), appleSignup: answerTo('sign-up') }
  Object.assign(appInstance, { service: { auth: () => auth } })
  const authorize = async () => {
    if (!given) throw new Error('The user cancelled')
    return { ...credential, ...given }
  }
  await continueWithApple(
    { authorize },
    {
      type: 'login',
      onAuthResponse: (response) => passedOn.push(response.status),
      onError: () => passedOn.push('end'),
    },
  )
  return { sent, passedOn, alerts: alerts.map(({ title, message }) => `${title}: ${message}`) }
}

jest.spyOn(console, 'warn').mockReturnValue()

test('with an e-mail address it is a sign-up, even from the login screen', async () => {
  const { sent, passedOn } = await run({ givenName: null, familyName: null }, 200)
  expect(sent).toEqual([
    {
      route: 'sign-up',
      access_token: 'code',
      email: 'ann@example.com',
      fullname: ' ',
      marketingEmails: true,
      language: 'en',
    },
  ])
  expect(passedOn).toEqual([200])
  expect(await secureStore.getPassword('001.apple')).toEqual({
    username: ' ',
    password: 'ann@example.com',
  })
})

test('without one it is a login; an unknown account is also explained', async () => {
  const { sent, passedOn, alerts: shown } = await run({ email: null }, 401)
  expect(sent).toEqual([{ route: 'login', access_token: 'code' }])
  expect(passedOn).toEqual([401])
  expect(shown).toEqual([expect.stringMatching(/^Error logging in with Apple: Please check your/)])
})

test('an account that is linked already, and a cancel, end with an alert alone', async () => {
  expect(await run({}, 422)).toMatchObject({
    passedOn: ['end'],
    alerts: ['Error signing up with Apple: A Tovra account is already linked to that Apple ID.'],
  })
  expect(await run(null, 200)).toMatchObject({
    sent: [],
    passedOn: ['end'],
    alerts: [expect.stringMatching(/^Error logging in with Apple: Please try again later/)],
  })
})
