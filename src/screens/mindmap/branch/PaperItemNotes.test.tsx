import { act, fireEvent, screen } from '@testing-library/react-native'
import { alerts } from '../../../platform/alerts/index.node'
import { openTab } from '../testing/openTab'
import { PaperItemNotes } from './PaperItemNotes'

const getEditButton = () => screen.queryByRole('button', { name: 'Edit notes' })

function finish(html: string): void {
  // The sheet around the editor has the same name.
  const editor = screen.getAllByLabelText('Edit notes').at(-1)
  if (editor) fireEvent(editor, 'message', JSON.stringify({ action: 'save', html }))
  act(() => jest.advanceTimersByTime(1000))
}

test('whoever edits the notes takes them, and gives them back before they are saved', () => {
  jest.useFakeTimers()
  const { client, paper } = openTab(PaperItemNotes, {})
  fireEvent.press(screen.getByRole('button', { name: 'Edit notes' }))
  expect(client.takeSent()).toEqual([['branch', ['/userIdEditingTinymceNotes', 'me']]])
  finish(' <p>Oak</p> ')
  expect(client.takeSent()).toEqual([
    ['branch', ['/userIdEditingTinymceNotes', null]],
    ['branch', ['/tinymceNotes', '<p>Oak</p>']],
  ])
  expect(paper.get('lastUpdatedBy')).toBe('me')
  jest.useRealTimers()
})

test('what the same person saves on another device stays, and they keep the notes here', () => {
  jest.useFakeTimers()
  const { client, item } = openTab(PaperItemNotes, {})
  fireEvent.press(screen.getByRole('button', { name: 'Edit notes' }))
  client.takeSent()
  act(() => void item.set({ userIdEditingTinymceNotes: null, tinymceNotes: '<p>Ash</p>' }))
  expect(client.takeSent()).toEqual([['branch', ['/userIdEditingTinymceNotes', 'me']]])
  // A service that refuses them isn't asked without end.
  act(() => void item.set({ userIdEditingTinymceNotes: null }))
  expect(client.takeSent()).toEqual([])
  finish('<p>Oak</p>')
  expect(client.takeSent()).toEqual([
    ['branch', ['/userIdEditingTinymceNotes', null]],
    ['branch', ['/tinymceNotes', '<p>Ash</p><p>Oak</p>']],
  ])
  jest.useRealTimers()
})

test('whoever has lost the right meanwhile is told so only if they have written something', () => {
  jest.useFakeTimers()
  const { client, paper } = openTab(PaperItemNotes, { branch: { tinymceNotes: '<p>Oak</p>' } })
  fireEvent.press(screen.getByRole('button', { name: 'Edit notes' }))
  client.takeSent()
  act(() => void paper.set('permissions', {}))
  finish('<p>Ash</p>')
  expect(alerts.splice(0)).toHaveLength(1)
  finish('<p>Oak</p>')
  expect([alerts, client.takeSent()]).toEqual([[], []])
  expect(screen.getByLabelText('Notes', { includeHiddenElements: true })).toBeTruthy()
  jest.useRealTimers()
})

test('whoever goes to another tab gives the notes back', () => {
  const { client, leave } = openTab(PaperItemNotes, {})
  fireEvent.press(screen.getByRole('button', { name: 'Edit notes' }))
  client.takeSent()
  leave()
  expect(client.takeSent()).toEqual([['branch', ['/userIdEditingTinymceNotes', null]]])
})

test('nobody edits what somebody else has open, nor without the right', () => {
  const { item, paper } = openTab(PaperItemNotes, { branch: { userIdEditingTinymceNotes: 'bo' } })
  expect(screen.getByText(/is editing/)).toBeTruthy()
  expect(getEditButton()).toBeNull()
  act(() => void item.set('userIdEditingTinymceNotes', 'somebody who is no member any more'))
  expect(getEditButton()).toBeTruthy()
  act(() => void paper.set('permissions', { 'paper/paperItem': { value: 'CREATED_BY' } }))
  expect(getEditButton()).toBeNull()
  expect(screen.getByText(/Created by/)).toBeTruthy()
})

test('notes that a colleague has left open are free after half an hour, for who takes them next', () => {
  jest.useFakeTimers()
  const { client, item } = openTab(PaperItemNotes, { branch: { userIdEditingTinymceNotes: 'bo' } })
  act(() => jest.advanceTimersByTime(29 * 60_000))
  expect(getEditButton()).toBeNull()
  act(() => jest.advanceTimersByTime(2 * 60_000))
  fireEvent.press(screen.getByRole('button', { name: 'Edit notes' }))
  expect(client.takeSent()).toEqual([['branch', ['/userIdEditingTinymceNotes', 'me']]])
  // Somebody else takes them in turn, and ends first.
  act(() => void item.set('userIdEditingTinymceNotes', 'ann'))
  act(() => void item.set('userIdEditingTinymceNotes', null))
  expect(client.takeSent()).toEqual([])
  jest.useRealTimers()
})
