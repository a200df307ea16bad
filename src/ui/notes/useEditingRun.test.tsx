import { act, renderHook } from '@testing-library/react-native'
import { EventBus } from '../../basics/eventBus'
import { useEditingRun } from './useEditingRun'

const heard: unknown[] = []

const begin = () => {
  const owner = {
    onSave: (html: string) => heard.push(html),
    onEditModeStateChanged: (editing: boolean) => heard.push(editing),
  }
  const view = renderHook(() => useEditingRun(owner))
  act(() => view.result.current.start())
  return { ...view, end: (html: string | null) => act(() => view.result.current.end(html)) }
}

type Run = ReturnType<typeof begin>

const wait = (time: number) => act(() => jest.advanceTimersByTime(time))

beforeEach(() => {
  jest.useFakeTimers()
  heard.length = 0
})

test.each<[string, (run: Run) => void, unknown[]]>([
  ['saved', ({ end }) => end('a'), ['a']],
  ['cancelled', ({ end }) => end(null), []],
  [
    'saved, then cancelled while it closes',
    ({ end }) => {
      end('a')
      end(null)
    },
    ['a'],
  ],
  ['left', ({ unmount }) => unmount(), []],
  [
    'left while it closes',
    ({ end, unmount }) => {
      end('a')
      unmount()
    },
    ['a'],
  ],
  [
    'ended by a sign-out, after which the screen goes',
    ({ unmount }) => {
      act(() => EventBus.trigger('loggingOut'))
      unmount()
    },
    [],
  ],
])('an editor that is %s gives the notes back once, then writes', (_, finish, written) => {
  const run = begin()
  expect(heard).toEqual([true])
  finish(run)
  wait(1000)
  run.unmount()
  expect(heard).toEqual([true, false, ...written])
})

test('the sheet stays until the keyboard has gone, and the next run begins afresh', () => {
  const { result, end } = begin()
  end('a')
  wait(499)
  expect([result.current.editing, heard]).toEqual([true, [true]])
  wait(1)
  expect(result.current.editing).toBe(false)
  act(() => result.current.start())
  end(null)
  wait(500)
  expect(heard).toEqual([true, false, 'a', true, false])
})
