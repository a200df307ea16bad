import { render } from '@testing-library/react-native'
import { useLayoutEffect } from 'react'
import { create } from 'react-test-renderer'
import { KitProvider } from '../kit/KitProvider'
import { hasChangedSince } from '../kit/press/doublePress'
import { createSharedState, useSharedState } from '../kit/sharedState'
import { NextPicture } from './NextPicture'
import { ScreenPage } from './ScreenPage'

const drawn: string[] = []

function Part({ name }: { name: string }) {
  useLayoutEffect(() => {
    drawn.push(name)
  }, [name])
  return null
}

const drawPage = (of: string, content: string, bar: string) => (
  <>
    <NextPicture of={of}>
      <Part name={content} />
    </NextPicture>
    <Part name={bar} />
  </>
)

test('what comes anew waits for what stands around it, its changes don’t', () => {
  const { rerender } = render(drawPage('list', 'list', 'bar'))
  rerender(drawPage('board', 'board', 'bar of the board'))
  rerender(drawPage('board', 'changed board', 'changed bar'))
  expect(drawn).toEqual([
    'bar',
    'list',
    'bar of the board',
    'board',
    'changed board',
    'changed bar',
  ])
})

let drawnAt = Number.POSITIVE_INFINITY

function Content() {
  useLayoutEffect(() => {
    drawnAt = performance.now()
    while (performance.now() === drawnAt);
  }, [])
  return null
}

test('whoever presses before the content of a screen is seen doesn’t mean what is in it', () => {
  render(
    <KitProvider>
      <ScreenPage title="Task">
        <Content />
      </ScreenPage>
    </KitProvider>,
  )
  expect(hasChangedSince(drawnAt)).toBe(true)
})

const PART = 10

function SlowPart() {
  const end = performance.now() + PART
  while (performance.now() < end);
  return null
}

const news = createSharedState(0)
const News = () => useSharedState(news)

test('what goes on changing beside it doesn’t hold it up', async () => {
  const timer = setInterval(() => news.set(news.get() + 1), 5 * PART)
  const slowParts = Array.from({ length: 20 }, (_, index) => <SlowPart key={String(index)} />)
  const start = performance.now()
  // As in the app, where what is being drawn can be broken off.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })
  const { unmount } = create(
    <>
      <News />
      <NextPicture>
        {slowParts}
        <Part name="end" />
      </NextPicture>
    </>,
    { unstable_isConcurrent: true } as never,
  )
  while (!drawn.includes('end')) await new Promise((done) => setTimeout(done, PART))
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true })
  unmount()
  clearInterval(timer)
  expect(performance.now() - start).toBeLessThan(3000)
})
