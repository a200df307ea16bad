/** @jest-environment jsdom */
import { askInPopup } from './askInPopup'

const AUTH = 'http://localhost:4400/auth'

function openPopup() {
  const popup = { closed: false, close: jest.fn() }
  const open = jest.spyOn(window, 'open').mockReturnValue(popup as unknown as Window)
  const answer = askInPopup(AUTH, 'google')
  const say = (accessToken: unknown, changes: object = {}, data: object = {}) => {
    const message = { type: 'tovra:provider', provider: 'google', accessToken, ...data }
    const event = { data: message, origin: new URL(AUTH).origin, source: popup, ...changes }
    window.dispatchEvent(Object.assign(new Event('message'), event))
  }
  return { popup, open, answer, say }
}

test('only the opened page of the service can give the token', async () => {
  const { popup, open, answer, say } = openPopup()
  expect(open.mock.calls[0]?.[0]).toBe(`${AUTH}/stand-in/google`)
  say('from another site', { origin: 'http://localhost:1' })
  say('from another window', { source: window })
  say('for another sign-in', {}, { provider: 'facebook' })
  say('theirs')
  expect(await answer).toBe('theirs')
  expect(popup.close).toHaveBeenCalled()
})

test('a refusal there and a closed window are a cancel, a blocked window is a failure', async () => {
  const refused = openPopup()
  refused.say(null)
  expect(await refused.answer).toBeNull()

  const closed = openPopup()
  closed.popup.closed = true
  expect(await closed.answer).toBeNull()

  jest.spyOn(window, 'open').mockReturnValue(null)
  await expect(askInPopup(AUTH, 'google')).rejects.toThrow('blocked')
})
