import { act, render, renderHook } from '@testing-library/react-native'
import { type PropsWithChildren, useLayoutEffect, useState } from 'react'
import { appInstance } from '../../app/appInstance'
import { listDrafts } from '../../basics/disk/drafts'
import { TaskClient } from '../../models/testing/TaskClient'
import { ScreenIsOnTop } from '../kit/screen/ScreenOnTop'
import { useKeptText } from './useKeptText'

test('a text outlives its field, unless the field is emptied and closed at once', () => {
  jest.useFakeTimers()
  appInstance.controller = { entityManager: new TaskClient().entityManager } as never
  const open = () => renderHook(() => useKeptText('branch:ash'))
  const first = open()
  act(() => first.result.current[1]('Leaf'))
  first.unmount()
  const second = open()
  expect(second.result.current[0]).toBe('Leaf')
  act(() => {
    second.result.current[1]('')
    second.unmount()
  })
  expect(listDrafts('me')).toEqual([])
  jest.useRealTimers()
})

let type = (_text: string): void => {}

/** Sends its text as soon as the last letter is there, before any effect of that has run. */
function HastyField({ onSent }: { onSent: () => void }) {
  const [text, setText] = useKeptText('branch:ash')
  type = setText
  useLayoutEffect(() => {
    if (text !== 'Leaf') return
    setText('')
    onSent()
  })
  return null
}

function HastyForm() {
  const [isOpen, setIsOpen] = useState(true)
  return isOpen && <HastyField onSent={() => setIsOpen(false)} />
}

test('a text that is sent at its last letter, with its field, doesn’t come back', () => {
  appInstance.controller = { entityManager: new TaskClient().entityManager } as never
  render(<HastyForm />)
  act(() => type('Leaf'))
  expect(listDrafts('me')).toEqual([])
})

test('whoever comes back finds a text as they left it on the next screen, or gone if they sent it there', () => {
  jest.useFakeTimers()
  appInstance.controller = { entityManager: new TaskClient().entityManager } as never
  let isOnTop = true
  const wrapper = ({ children }: PropsWithChildren) => (
    <ScreenIsOnTop value={isOnTop}>{children}</ScreenIsOnTop>
  )
  const below = renderHook(() => useKeptText('branch:ash'), { wrapper })
  const show = (isShown: boolean) => {
    isOnTop = isShown
    below.rerender({})
  }
  act(() => below.result.current[1]('Leaf'))
  act(() => void jest.advanceTimersByTime(1000))
  for (const text of ['Leaf', 'Leaf and twig', '']) {
    show(false)
    const above = renderHook(() => useKeptText('branch:ash'))
    act(() => above.result.current[1](text))
    above.unmount()
    show(true)
    expect(below.result.current[0]).toBe(text)
  }
  jest.useRealTimers()
})
