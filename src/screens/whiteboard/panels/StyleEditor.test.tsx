import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { StyleEditor } from './StyleEditor'

test('whoever chooses another outline keeps the colour that somebody gives meanwhile', () => {
  const note = { type: 'note', projectBoardId: 'wall', stroke: '#FEE990' }
  const client = new TaskClient({ PROJECT_BOARD_ITEM: { note } })
  appInstance.controller = { entityManager: client.entityManager } as never
  const item = client.get('PROJECT_BOARD_ITEM', 'note')
  render(
    <KitProvider>
      <StyleEditor item={item} onClose={() => {}} />
    </KitProvider>,
  )
  act(() => void item.set({ stroke: '#B2FE90' }))
  fireEvent.press(screen.getByLabelText('Shape 3'))
  client.takeSent()
  fireEvent.press(screen.getByLabelText('Save'))
  expect(client.takeSent()).toEqual([
    ['note', ['/stroke', '#B2FE90']],
    ['note', ['/boxShape', 'cloud']],
  ])
})
