import type { Done, Query } from '../../../api/types'
import { TaskClient } from '../../../models/testing/TaskClient'
import { useGoogleAnswer as answerAtGoogle } from '../../../platform/googleContacts/index.node'
import { filterGoogleContacts, loadGoogleContacts } from './googleContactsLoad'

const turn = () => new Promise((resolve) => setImmediate(resolve))

const ANN = { email: 'ann@x.io', fullname: 'Ann', phone: '1' }
const AUTHORIZE = { authorizeUrl: 'https://google.test' }

/** What the service answers to each call for the contacts, and to the code. */
function load(answers: unknown[], codeStatus = 200) {
  const { entityManager } = new TaskClient()
  const outcomes: unknown[] = []
  const codes: Query[] = []
  const respond = (done: Done, status: number, body: unknown) => {
    setImmediate(() => done({ status, body }))
    return { abort() {} }
  }
  jest
    .spyOn(entityManager.getGoogle(), 'getGoogleContacts')
    .mockImplementation((done) => respond(done, 200, answers.shift() ?? null))
  jest
    .spyOn(entityManager.getAuth(), 'googleContactsCallback')
    .mockImplementation((query, done) => {
      codes.push(query)
      return respond(done, codeStatus, null)
    })
  const stop = loadGoogleContacts(
    {
      onLoaded: (contacts) => outcomes.push(contacts),
      onFailed: () => outcomes.push('FAILED'),
      onRefused: () => outcomes.push('REFUSED'),
    },
    entityManager,
  )
  const settle = async () => {
    for (let turns = 0; turns < 10; turns += 1) await turn()
  }
  return { outcomes, codes, stop, settle }
}

beforeEach(() => {
  jest.spyOn(console, 'error').mockReturnValue()
  jest.spyOn(console, 'warn').mockReturnValue()
  answerAtGoogle(async () => 'code')
})

test('the service gets the code of a user who agrees, then gives the contacts', async () => {
  const contacts = [{ ...ANN, email: ' ANN@x.io' }, { fullname: 'No address' }, ANN, null]
  const { outcomes, codes, settle } = load([AUTHORIZE, { contacts }])
  await settle()
  expect(codes).toEqual([{ state: '{"userId":"me"}', code: 'code' }])
  expect(outcomes).toEqual([[ANN]])
})

test.each<[string, (() => Promise<string | null>) | null, unknown[], number, string]>([
  ['no answer', null, [], 200, 'FAILED'],
  ['a build that can ask nobody', null, [AUTHORIZE], 200, 'FAILED'],
  ['a code that the service refuses', async () => 'code', [AUTHORIZE], 403, 'FAILED'],
  ['a user who cancels', async () => null, [AUTHORIZE], 200, 'REFUSED'],
  ['a failed sign-in', () => Promise.reject(new Error()), [AUTHORIZE], 200, 'REFUSED'],
])('%s never leaves the user waiting', async (_, google, answers, codeStatus, outcome) => {
  answerAtGoogle(google)
  const { outcomes, settle } = load(answers, codeStatus)
  await settle()
  expect(outcomes).toEqual([outcome])
})

test('a dialog that is gone hears nothing, and hands no code over', async () => {
  const { outcomes, codes, stop, settle } = load([AUTHORIZE, { contacts: [ANN] }])
  answerAtGoogle(async () => {
    stop()
    return 'code'
  })
  await settle()
  expect([outcomes, codes]).toEqual([[], []])
})

test.each([
  ['', ['ann@x.io', 'carl@x.io']],
  [' ANN ', ['ann@x.io']],
  ['carl', ['carl@x.io']],
  ['bo', []],
])('a filter by "%s"', (text, found) => {
  const contacts = [ANN, { email: 'bo@x.io', fullname: 'Bo' }, { email: 'carl@x.io' }]
  const shown = filterGoogleContacts(contacts, new Set(['bo@x.io']), text)
  expect(shown.map(({ email }) => email)).toEqual(found)
})
