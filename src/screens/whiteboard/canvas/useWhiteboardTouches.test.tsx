import { act, renderHook } from '@testing-library/react-native'
import { useWhiteboardTouches } from './useWhiteboardTouches'
import type { WhiteboardValue } from './WhiteboardContext'
import type { WhiteboardLayout } from './WhiteboardLayout'
import { WhiteboardSelection } from './WhiteboardSelection'

const NOTE = {
  getType: () => 'note',
  isSelectable: () => true,
  isLocked: () => false,
  isTextEditable: () => true,
}

beforeEach(() => jest.useFakeTimers())

test.each([
  ['one tap', [0], { isSelected: true, opened: 0 }],
  ['a double tap', [0, 200], { isSelected: true, opened: 1 }],
  ['three quick taps', [0, 200, 200], { isSelected: true, opened: 1 }],
  ['a slow double tap', [0, 400], { isSelected: true, opened: 0 }],
  ['two taps', [0, 700], { isSelected: false, opened: 0 }],
])('%s on an item', (_, waits, expected) => {
  const node = { id: 'note', x: 0, y: 0, width: 100, height: 100, children: [], model: NOTE }
  const selection = new WhiteboardSelection()
  const open = jest.fn()
  const layout = { nodes: [node] } as unknown as WhiteboardLayout
  const board = { selection, open } as unknown as WhiteboardValue
  const { result } = renderHook(() => useWhiteboardTouches(layout, board))
  for (const wait of [...waits, 1000]) {
    act(() => jest.advanceTimersByTime(wait))
    if (wait < 1000) result.current.onTap({ x: 50, y: 50 })
  }
  expect({ isSelected: selection.id === 'note', opened: open.mock.calls.length }).toEqual(expected)
})
