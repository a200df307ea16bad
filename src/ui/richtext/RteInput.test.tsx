import { fireEvent, render, screen } from '@testing-library/react-native'
import { memo } from 'react'
import { Text } from 'react-native'
import type { ProjectBoardItemModel } from '../../models/whiteboards/ProjectBoardItemModel'
import type { DraftContent, RteItem } from '../../text/richText/types'
import { KitProvider } from '../kit/KitProvider'
import { FontPickerDialog } from './FontPickerDialog'
import { RteInput } from './RteInput'

const ranges = [{ offset: 0, length: 4, style: 'BOLD' }]
const attributes = { text: { blocks: [{ text: 'Plan', inlineStyleRanges: ranges }] }, name: '' }
const item = {
  get: (name: keyof typeof attributes) => attributes[name],
} as unknown as ProjectBoardItemModel

test('the field of a phone shows the runs and reports what is typed with its styles', () => {
  const onChange = jest.fn<void, [DraftContent]>()
  render(
    <KitProvider>
      <RteInput item={item} onChange={onChange} placeholder="Note" />
    </KitProvider>,
  )
  const field = screen.getByLabelText('Note')
  const select = (start: number) =>
    fireEvent(field, 'selectionChange', { nativeEvent: { selection: { start, end: start } } })
  select(4)
  fireEvent.changeText(field, 'Plan!')
  select(5)
  expect(screen.getByText('Plan!')).toHaveStyle({ fontWeight: 'bold' })
  expect(onChange.mock.lastCall?.[0].blocks).toEqual([
    expect.objectContaining({
      text: 'Plan!',
      inlineStyleRanges: [
        { offset: 0, length: 5, style: 'center' },
        { offset: 0, length: 5, style: 'BOLD' },
      ],
    }),
  ])
})

const draw = jest.fn<void, [string]>()
const Run = memo(function Run({ text }: Pick<RteItem, 'text' | 'styles'>) {
  draw(text)
  return <Text>{text}</Text>
})

test('of a text with many runs, only the one that is typed in is drawn anew', () => {
  const blocks = [{ text: 'Plan it', inlineStyleRanges: ranges }]
  render(
    <KitProvider>
      <RteInput
        item={{ get: () => ({ blocks }) } as unknown as ProjectBoardItemModel}
        onChange={() => {}}
        placeholder="Note"
        renderItem={({ key, text, styles }) => <Run key={key} text={text} styles={styles} />}
      />
    </KitProvider>,
  )
  const field = screen.getByLabelText('Note')
  const selection = { start: 7, end: 7 }
  fireEvent(field, 'selectionChange', { nativeEvent: { selection } })
  draw.mockClear()
  fireEvent.changeText(field, 'Plan it!')
  expect(draw.mock.calls).toEqual([[' it!']])
})

test.each([
  ['nothing', null, [], 1],
  ['another size', '24 pt', [['fontsize-24']], 0],
])('“OK” among the text sizes, with %s chosen', (_, size, saved, closed) => {
  const [onSave, onClose] = [jest.fn(), jest.fn()]
  render(
    <KitProvider>
      <FontPickerDialog isVisible fontSize="fontsize-36" onSave={onSave} onClose={onClose} />
    </KitProvider>,
  )
  if (size) fireEvent.press(screen.getByText(size))
  fireEvent.press(screen.getByText('OK'))
  expect([onSave.mock.calls, onClose.mock.calls.length]).toEqual([saved, closed])
})
