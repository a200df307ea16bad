import { render } from '@testing-library/react-native'
import { useLayoutEffect } from 'react'
import { NextPicture } from './NextPicture'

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
