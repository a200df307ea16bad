import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { appInstance } from '../../../app/appInstance'
import { keepDraft, listDrafts } from '../../../basics/disk/drafts'
import { TaskClient } from '../../../models/testing/TaskClient'
import { alerts, pressAlertButton } from '../../../platform/alerts/index.node'
import { BranchTextField } from '../../../ui/branches/BranchTextField'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { PaperIdeaBankScreen } from './PaperIdeaBankScreen'

const navigation = { isFocused: () => true, onFocus: () => () => {}, onBlur: () => () => {} }

function show(client: TaskClient): void {
  appInstance.controller = { entityManager: client.entityManager } as never
  const Screen = PaperIdeaBankScreen as unknown as ComponentType<Record<string, unknown>>
  render(
    <KitProvider>
      <Screen navigation={navigation} params={{ paperId: 'map' }} screenProps={{}} />
    </KitProvider>,
  )
}

const map = {
  members: [{ _id: 'm', userId: 'me' }],
  permissions: { 'paper/paperItem': { value: 'YES' } },
}

test('a bank whose ideas can’t be had isn’t called empty, asks again, and keeps what is typed', async () => {
  const client = new TaskClient({
    PAPER: { map },
    // Branches with tasks are there before the rest of their map.
    PAPER_ITEM: { branch: { type: 'node', paperId: 'map', parentId: 'idea' } },
  })
  let fail = (_answer: { status: number }): void => {}
  const ask = jest.spyOn(client.entityManager, 'retrieveEntityAsync').mockReturnValueOnce(
    new Promise((_, reject) => {
      fail = reject
    }),
  )
  show(client)
  fireEvent.changeText(screen.getByLabelText('New idea...'), 'A brass ba')
  await act(async () => fail({ status: 500 }))
  const again = await screen.findByRole('button', { name: 'Try again' })
  ask.mockResolvedValueOnce(client.get('PAPER', 'map'))
  await act(async () => void fireEvent.press(again))
  expect(await screen.findByText(/^Store unorganized ideas here/)).toBeOnTheScreen()
  expect(screen.getByDisplayValue('A brass ba')).toBeOnTheScreen()
})

const idea = (text: string) => ({ type: 'node', paperId: 'map', parentId: null, text })

test('what was typed in an idea waits for its next edit, until it is saved or given up', async () => {
  const moved = { ...idea('Rolls'), parentId: 'centre' }
  const client = new TaskClient({
    PAPER: { map },
    PAPER_ITEM: {
      centre: { type: 'mainidea', paperId: 'map' },
      a: idea('Cake'),
      b: idea('Tea'),
      moved,
    },
  })
  const keep = (id: string, stored: string, text: string) =>
    keepDraft('me', `idea:${id}`, { id, stored, text })
  keep('a', 'Cake', 'Carrot ca')
  keep('moved', 'Rolls', 'Warm rolls')
  show(client)
  await act(async () => {})
  const edit = (name: string) => {
    fireEvent.press(screen.getByRole('button', { name: `Edit ${name}` }))
    return screen.getByLabelText('Branch').props.value
  }
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Branch'), text)
  const save = () => fireEvent(screen.getByLabelText('Branch'), 'submitEditing')
  // Others have put that one onto the map since.
  await act(() => new Promise((done) => setTimeout(done, 400)))
  expect(alerts.map(({ message }) => message)).toEqual(['Warm rolls'])
  pressAlertButton('Discard')
  edit('Tea')
  type('')
  screen.unmount()
  show(client)
  await act(async () => {})
  expect(edit('Tea')).toBe('Tea')
  save()
  expect(edit('Cake')).toBe('Carrot ca')
  act(() => screen.UNSAFE_getByType(BranchTextField).props.onDelete())
  pressAlertButton('Cancel')
  expect(edit('Cake')).toBe('Carrot ca')
  act(() => void client.get('PAPER_ITEM', 'a').set('parentId', 'centre'))
  type('Carrot cake')
  save()
  expect(client.get('PAPER_ITEM', 'a').getText()).toBe('Carrot cake')
  expect(listDrafts('me')).toEqual([])
})

test('what was typed in an idea can be copied once others have put that onto the map', async () => {
  const client = new TaskClient({
    PAPER: { map },
    PAPER_ITEM: { centre: { type: 'mainidea', paperId: 'map' }, a: idea('Cake') },
  })
  keepDraft('me', 'idea:a', { id: 'a', stored: 'Cake', text: 'Carrot ca' })
  show(client)
  await screen.findByRole('button', { name: 'Edit Cake' })
  act(() => void client.get('PAPER_ITEM', 'a').set('parentId', 'centre'))
  await waitFor(() => expect(alerts.at(-1)?.message).toBe('Carrot ca'))
})

test('ideas that somebody else deletes are chosen no longer', async () => {
  const client = new TaskClient({
    PAPER: { map },
    PAPER_ITEM: { centre: { type: 'mainidea', paperId: 'map' }, a: idea('Cake'), b: idea('Tea') },
  })
  show(client)
  fireEvent.press(await screen.findByRole('button', { name: 'Multi-Select' }))
  for (const name of ['Cake', 'Tea']) fireEvent.press(screen.getByRole('checkbox', { name }))
  screen.getByText('2 IDEAS SELECTED')
  act(() => void client.get('PAPER_ITEM', 'a').set('deleted', true))
  await screen.findByText('1 IDEA SELECTED')
})
