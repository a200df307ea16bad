import { act, renderHook } from '@testing-library/react-native'
import { EventBus } from '../../basics/eventBus'
import { useLoad } from './useLoad'

test('only the last choice counts, and only what failed is loaded again when the network is back', async () => {
  const answers: { choice: string; answer: (status: number) => void }[] = []
  const load = (choice: string) =>
    new Promise<void>((resolve, reject) => {
      const answer = (status: number) => (status === 200 ? resolve() : reject({ status }))
      answers.push({ choice, answer })
    })
  const { result, rerender } = renderHook(
    ({ choice }: { choice: string }) => useLoad(() => load(choice), { choice }),
    { initialProps: { choice: 'a' } },
  )
  const answer = (at: number, status: number) => act(async () => answers[at]?.answer(status))
  const goOnline = () => act(() => void EventBus.trigger('app:network', 'online'))

  rerender({ choice: 'b' })
  await answer(0, 200)
  expect(result.current.isLoading).toBe(true)
  await answer(1, 0)
  expect(result.current).toMatchObject({ isLoading: false, isLoaded: false, hasFailed: true })
  goOnline()
  expect(result.current).toMatchObject({ isLoading: true, hasFailed: true })
  await answer(2, 404)
  expect(result.current).toMatchObject({ isLoading: false, isLoaded: false, hasFailed: false })
  goOnline()
  expect(answers.map(({ choice }) => choice)).toEqual(['a', 'b', 'b'])

  // Whoever turns back while the next one is on its way gets no old error.
  rerender({ choice: 'c' })
  rerender({ choice: 'b' })
  expect(result.current.isLoading).toBe(true)
  await answer(4, 200)
  expect(result.current.isLoaded).toBe(true)
  expect(answers.map(({ choice }) => choice)).toEqual(['a', 'b', 'b', 'c', 'b'])
})
