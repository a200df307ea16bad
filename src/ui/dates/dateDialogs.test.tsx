import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { i18n } from '../../i18n/i18n'
import { KitProvider } from '../kit/KitProvider'
import { DateTimeDialog, type DateTimeDialogProps } from './DateTimeDialog'
import { DateTimeModal, type DateTimeModalProps } from './DateTimeModal'

beforeEach(() => jest.useFakeTimers({ now: new Date(2028, 2, 5, 10, 3) }))
afterEach(() => jest.useRealTimers())

const show = (dialog: ReactElement) => <KitProvider>{dialog}</KitProvider>

/** The older dialog acts some time after a press. */
function press(button: string): void {
  fireEvent.press(screen.getByRole('button', { name: button }))
  act(() => jest.advanceTimersByTime(500))
}

const march = (day: number, hour = 0, minute = 0) => new Date(2028, 2, day, hour, minute)

test.each<[Partial<DateTimeModalProps>, string, object | null, boolean]>([
  [{ viewType: 'DATE' }, 'OK', { date: march(5), hasTime: false }, true],
  [{ viewType: 'TIME' }, 'OK', { date: march(5, 10, 5), hasTime: true }, true],
  [
    { viewType: 'TIME', skipCloseModalOnSave: true },
    'OK',
    { date: march(5, 10, 5), hasTime: true },
    false,
  ],
  [{ viewType: 'DATE', allowRemove: true, skipCloseModalOnSave: true }, 'REMOVE', null, true],
  [{ viewType: 'DATE', allowSkip: true, skipCloseModalOnSave: true }, 'SKIP', null, true],
  [{ viewType: 'TIME', allowSkip: true }, 'SKIP', { date: march(5), hasTime: false }, true],
])('the older dialog with %p gives at %s: %p', (props, button, date, closes) => {
  const [onSaveChanges, onCloseModal] = [jest.fn(), jest.fn()]
  const initialDate = { date: march(5), hasTime: false }
  const given = { viewType: 'DATE' as const, initialDate, onSaveChanges, onCloseModal }
  render(show(<DateTimeModal {...given} {...props} isVisible />))
  press(button)
  expect(onSaveChanges.mock.calls).toEqual([[{ date }]])
  expect(onCloseModal).toHaveBeenCalledTimes(closes ? 1 : 0)
})

const MIDNIGHT = '2028-03-05T00:00:00.000Z'

test.each<[Partial<DateTimeDialogProps>, string, object, boolean]>([
  [{ viewType: 'DATE' }, 'OK', { date: march(5), hasTime: false }, true],
  [{ viewType: 'DATE', date: null }, 'OK', { date: march(5, 10, 5), hasTime: false }, true],
  [
    { viewType: 'TIME', skipCloseModalOnSave: true },
    'OK',
    { date: march(5), hasTime: true },
    false,
  ],
  // Right after its day, a time is only taken from wheels that have been turned.
  [{ viewType: 'TIME', isSecondStep: true }, 'OK', { date: march(5), hasTime: false }, true],
  [
    { viewType: 'TIME', isSecondStep: true, date: march(5, 9, 30), hasTime: true },
    'OK',
    { date: march(5, 9, 30), hasTime: true },
    true,
  ],
  [
    { viewType: 'DATE', allowSkip: true, skipCloseModalOnSave: true },
    'SKIP',
    { date: null, hasTime: false },
    true,
  ],
  [
    { viewType: 'TIME', allowRemove: true, allowSkip: true },
    'REMOVE TIME',
    { date: march(5), hasTime: false },
    true,
  ],
])('the newer dialog with %p gives at %s: %p', (props, button, picked, closes) => {
  const [onChange, onClose] = [jest.fn(), jest.fn()]
  const given = { viewType: 'DATE' as const, date: new Date(MIDNIGHT), onChange, onClose }
  render(show(<DateTimeDialog {...given} {...props} isVisible />))
  press(button)
  expect(onChange.mock.calls).toEqual([[picked]])
  expect(onClose).toHaveBeenCalledTimes(closes ? 1 : 0)
})

test('the newer dialog has one way out without a date', () => {
  render(show(<DateTimeDialog viewType="DATE" allowRemove allowSkip isVisible />))
  expect(screen.queryByRole('button', { name: 'SKIP' })).toBeNull()
  press('REMOVE')
})

test('an open dialog names the months in a language that is chosen meanwhile', async () => {
  render(show(<DateTimeDialog viewType="DATE" date={MIDNIGHT} isVisible />))
  screen.getByText('March')
  await act(() => i18n.changeLanguage('fr'))
  screen.getByText('mars')
  await act(() => i18n.changeLanguage('en'))
})

test('another record of the same day leaves the time that is shown', () => {
  const onChange = jest.fn()
  const draw = () =>
    show(<DateTimeDialog viewType="TIME" date={new Date(MIDNIGHT)} onChange={onChange} isVisible />)
  render(draw())
  screen.rerender(draw())
  press('OK')
  expect(onChange.mock.calls).toEqual([[{ date: march(5), hasTime: true }]])
})
