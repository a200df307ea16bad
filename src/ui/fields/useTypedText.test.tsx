import { act, renderHook } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { useTypedText } from './useTypedText'

const leaveApp = () => {
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls)
    listener('background')
}

test.each<[string, (field: ReturnType<typeof useTypedText>) => void, string[]]>([
  ['goes on writing', ({ type }) => type('Oak and ash'), ['Oak', 'Oak and ash']],
  ['cancels', ({ cancel }) => cancel(), ['Oak', 'Elm']],
  [
    'goes on writing and cancels',
    ({ type, cancel }) => {
      type('Oak and ash')
      cancel()
    },
    ['Oak', 'Elm'],
  ],
  ['only leaves the field', ({ end }) => end(), ['Oak']],
  ['only leaves the screen', () => {}, ['Oak']],
])('what is typed is stored when the app is left, and whoever comes back %s', (_, goOn, stored) => {
  const names = ['Elm']
  const view = renderHook(() => useTypedText(names.at(-1) ?? '', (typed) => names.push(typed)))
  leaveApp()
  act(() => view.result.current.type('Oak'))
  leaveApp()
  view.rerender(null)
  act(() => goOn(view.result.current))
  view.unmount()
  leaveApp()
  expect(names).toEqual(['Elm', ...stored])
})

test.each([
  ['at once', [], ['Elm', 'Oak', 'Yew']],
  ['after more writing', ['Oaks'], ['Elm', 'Oak', 'Yew', 'Oaks', 'Yew']],
  ['after going twice more', ['Oaks', 'Ash'], ['Elm', 'Oak', 'Yew', 'Oaks', 'Ash', 'Yew']],
])('whoever comes back and cancels %s gets what others have written since', (_, more, stored) => {
  const names = ['Elm']
  const view = renderHook(() => useTypedText(names.at(-1) ?? '', (typed) => names.push(typed)))
  const typeAndLeave = (text: string) => {
    act(() => view.result.current.type(text))
    // Phones tell it twice.
    leaveApp()
    leaveApp()
    view.rerender(null)
  }
  typeAndLeave('Oak')
  names.push('Yew')
  view.rerender(null)
  more.forEach(typeAndLeave)
  act(() => view.result.current.cancel())
  expect(view.result.current.value).toBe('Yew')
  view.unmount()
  expect(names).toEqual(stored)
})
