import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ProjectBoardItemModel } from '../../models/whiteboards/ProjectBoardItemModel'
import type { DraftContent } from '../../text/richText/types'
import { KitProvider } from '../kit/KitProvider'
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
