import { act, render, renderHook } from '@testing-library/react-native'
import { useLayoutEffect, useState } from 'react'
import { appInstance } from '../../app/appInstance'
import { listDrafts } from '../../app/drafts'
import { TaskClient } from '../../models/testing/TaskClient'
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
