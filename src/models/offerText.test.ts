/*
 * Checks how offerText gathers unsaved texts into a dialog, copies them when its button is pressed
 * and drops them at logout. The alerts, the clipboard and the state behind offerText are shared by
 * all the tests, so what one leaves behind meets the next. Time is simulated, and dialogs are
 * looked at after a pass.
 */
import { EventBus } from '../app/eventBus'
import { alerts, pressAlertButton } from '../platform/alerts/index.node'
import { clipboard } from '../platform/clipboard/index.node'
import { offerText } from './offerText'

const getShown = () => alerts.map(({ title, message }) => [title, message])
/**
 * The async form also lets promise callbacks run between the timers.
 */
const pass = () => jest.advanceTimersByTimeAsync(1000)

beforeEach(() => jest.useFakeTimers())

test('texts that come together share a dialog, and later ones wait for its answer', async () => {
  const forgotten: string[] = []
  const offer = (text: string, title?: string) => offerText(text, () => forgotten.push(text), title)
  offer('Oak')
  offer('Ash', 'Somebody has deleted this item.')
  // A repeated text is shown once, but its own callback still runs, so Oak is forgotten twice
  // below.
  offer('Oak')
  await pass()
  // The first dialog is still open, so these two wait and then share the next one.
  for (const text of ['Elm', 'Yew']) offer(text)
  await pass()
  expect(getShown()).toEqual([['What you wrote couldn’t be saved', 'Oak\n\nAsh']])
  pressAlertButton('Copy text')
  await pass()
  expect([clipboard.text, forgotten]).toEqual(['Oak\n\nAsh', ['Oak', 'Ash', 'Oak']])
  expect(getShown()).toEqual([['What you were writing here wasn’t sent', 'Elm\n\nYew']])

  // There was no time to paste the first ones.
  pressAlertButton('Copy text')
  await pass()
  expect(clipboard.text).toBe('Oak\n\nAsh\n\nElm\n\nYew')
  // After a minute the next copy replaces the clipboard's text instead of adding to it.
  jest.advanceTimersByTime(60_000)
  offer('Fir')
  await pass()
  pressAlertButton('Copy text')
  expect(clipboard.text).toBe('Fir')
})

test('nobody sees what the one before them wrote', async () => {
  // The dialog of before is open, and one text waits.
  offerText('Oak', () => {})
  EventBus.trigger('loggingOut')
  // Emptied by hand, so that whatever is listed afterwards was shown after the logout.
  alerts.length = 0
  await pass()
  expect(getShown()).toEqual([])
  offerText('Ash', () => {})
  await pass()
  expect(getShown()).toEqual([['What you were writing here wasn’t sent', 'Ash']])
})

test('what couldn’t be copied is offered again, but to nobody else', async () => {
  EventBus.trigger('loggingOut')
  alerts.length = 0
  // Makes copying fail until it is set back at the end.
  clipboard.isBarred = true
  jest.spyOn(console, 'log').mockReturnValue()
  const forget = jest.fn()
  offerText('Larch', forget)
  await pass()
  pressAlertButton('Copy text')
  await pass()
  expect(getShown()).toEqual([['What you were writing here wasn’t sent', 'Larch']])
  pressAlertButton('Copy text')
  // The logout comes before the failed copy has been dealt with, so the dialog must not return.
  // Nothing was ever copied, so forget is not called either.
  EventBus.trigger('loggingOut')
  await pass()
  expect([getShown(), forget.mock.calls]).toEqual([[], []])
  clipboard.isBarred = false
})
