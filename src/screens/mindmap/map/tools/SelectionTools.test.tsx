import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../../app/appInstance'
import { PaperActions } from '../../../../layout/engine/PaperActions'
import { TaskClient } from '../../../../models/testing/TaskClient'
import { KitProvider } from '../../../../ui/kit/KitProvider'
import { hideSnackbar } from '../../../../ui/kit/messages/snackbar'
import { PaperActionsContext } from '../../PaperActionsContext'
import { SelectionTools } from './SelectionTools'

const FAILURE = 'The branches could not be changed. They are as they were.'

test.each(['nothing happens', 'one cannot be changed', 'the right goes', 'the branches go'])(
  'branches are styled together, or the user hears that they are not, if %s',
  (event) => {
    jest.spyOn(console, 'error').mockReturnValue()
    hideSnackbar()
    const branch = { type: 'node', paperId: 'map', createdBy: 'me' }
    const client = new TaskClient({
      USER: { me: {} },
      PAPER: { map: { themeId: 'organic', permissions: { paper: { value: 'YES' } } } },
      PAPER_ITEM: { a: branch, b: branch },
    })
    const { entityManager } = client
    appInstance.controller = { entityManager } as never
    const actions = new PaperActions({ entityManager, paperId: 'map' })
    actions.toggleMultiSelect(true)
    client.takeSent()
    render(
      <KitProvider>
        <PaperActionsContext value={actions}>
          <SelectionTools paper={client.get('PAPER', 'map')} selectedItemIds={['a', 'b']} />
        </PaperActionsContext>
      </KitProvider>,
    )
    fireEvent.press(screen.getByLabelText('Styles'))
    fireEvent.press(screen.getByText('Color'))
    fireEvent.press(screen.getByLabelText('Color 2'))
    const items = entityManager.getCollection('PAPER_ITEM')
    act(() => {
      if (event === 'one cannot be changed') {
        items.on('change:strokeColour', ({ id }: { id: string }) => {
          if (id === 'b') throw new Error('No')
        })
      }
      if (event === 'the right goes') {
        client.get('PAPER', 'map').set('permissions', { paper: { value: 'NO' } })
      }
      if (event === 'the branches go') for (const id of ['a', 'b']) items.remove(id)
    })
    fireEvent.press(screen.getByText('Save changes'))
    const isDone = event === 'nothing happens'
    expect(client.takeSent()).toHaveLength(isDone ? 2 : 0)
    expect(screen.queryByText(FAILURE) === null).toBe(isDone)
    expect(actions.getState('multiSelectEnabled')).toBe(!isDone)
  },
)
