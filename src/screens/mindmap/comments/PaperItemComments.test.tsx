import { act, fireEvent, screen } from '@testing-library/react-native'
import { AccessibilityInfo } from 'react-native'
import type { CommentRecord } from '../../../models/attributeTypes'
import { alerts, pressAlertButton } from '../../../platform/alerts/index.node'
import { clipboard } from '../../../platform/clipboard/index.node'
import { openTab } from '../testing/openTab'
import { PaperItemComments } from './PaperItemComments'

const ADDED_AT = '2024-05-01T10:00:00.000Z'

const comment = (_id: string, more: Partial<CommentRecord> = {}): CommentRecord => ({
  _id,
  addedBy: 'me',
  addedAt: ADDED_AT,
  text: _id,
  reactions: [],
  ...more,
})

const file = (_id: string) => ({
  _id,
  type: 'UPLOAD',
  filename: _id,
  addedBy: 'ann',
  addedAt: ADDED_AT,
})

const getField = () => screen.getByLabelText('Add comment')
const write = (text: string) => fireEvent.changeText(getField(), text)
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

test('a comment names whom it mentions; blanks are none', () => {
  jest.useFakeTimers()
  const { client, paper } = openTab(PaperItemComments, {})
  expect(screen.getByText('Comment on this branch')).toBeTruthy()
  write(' \n')
  press('Send')
  expect(client.takeSent()).toEqual([])

  write('@')
  // The list slides open.
  act(() => jest.advanceTimersByTime(500))
  expect(screen.queryByText('Mia Berg')).toBeNull()
  fireEvent.press(screen.getByText('Ann Lee'))
  write(`${getField().props.value}1 < 2`)
  press('Send')
  const sent = {
    addedBy: 'me',
    addedByObject: null,
    text: '<entity type="USER" id="ann" mention="true">@Ann Lee</entity> 1 &lt; 2',
    reactions: [],
    notifiedUsers: [{ userId: 'ann' }],
  }
  expect(client.takeSent()).toEqual([['branch', ['/comments/_p0', expect.objectContaining(sent)]]])
  expect(getField().props.value).toBe('')
  expect(paper.get('lastUpdatedBy')).toBe('me')
  jest.useRealTimers()
})

test('a visitor’s comment tells others who they are', () => {
  const { client } = openTab(PaperItemComments, { paper: { members: [] } })
  write('Hello')
  press('Send')
  const addedByObject = expect.objectContaining({ _id: 'me', fullname: 'Mia Berg' })
  const sent = expect.objectContaining({ addedByObject })
  expect(client.takeSent()).toEqual([['branch', ['/comments/_p0', sent]]])
})

test('what can’t be sent any more stays in the field', () => {
  const { client, paper } = openTab(PaperItemComments, {})
  write('Hello')
  const permissions = { paper: { value: 'NO', reason: 'PAPER_ARCHIVED' } } as const
  // The press comes before the screen has followed.
  paper.set('permissions', permissions, { silent: true })
  press('Send')
  expect(alerts.at(-1)?.title).toBe('Archived Mind Map')
  expect(client.takeSent()).toEqual([])
  expect(getField().props.value).toBe('Hello')
})

test('a file outlives its comment; one that is deleted leaves nothing behind', () => {
  const attachments = [{ attachmentId: 'plan.pdf' }]
  const { client, item } = openTab(PaperItemComments, {
    branch: { comments: [comment('Look', { attachments })], attachments: [file('plan.pdf')] },
  })
  press('Delete comment')
  act(() => pressAlertButton('Yes'))
  expect(client.takeSent()).toEqual([['branch', ['/comments/_p0', undefined]]])
  expect(screen.queryByText(/Look/)).toBeNull()
  expect(screen.getByText('plan.pdf')).toBeTruthy()
  expect(screen.getByText('Ann')).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'Add reaction' })).toBeNull()
  act(() => void item.set('attachments', []))
  expect(screen.getByText('Comment on this branch')).toBeTruthy()
})

test('a reaction is written to its comment, not to the branch', () => {
  jest.useFakeTimers()
  const reactions = [{ addedBy: 'ann', emoji: '🎉', addedAt: ADDED_AT }]
  const { client, item } = openTab(PaperItemComments, {
    branch: { comments: [comment('one'), comment('two', { reactions })] },
  })
  press('🎉 1')
  act(() => jest.advanceTimersByTime(1000))
  const own = expect.objectContaining({ addedBy: 'me', emoji: '🎉' })
  expect(client.takeSent()).toEqual([['branch', ['/comments/_p0/reactions', [...reactions, own]]]])
  expect(item.get('reactions')).toEqual([])
  jest.useRealTimers()
})

test('a long press offers to copy a comment as it reads', async () => {
  const text = ':wave: <entity type="USER" id="ann" mention="true">@Ann</entity> 1 &lt; 2'
  openTab(PaperItemComments, { branch: { comments: [comment('c', { text, addedBy: 'ann' })] } })
  fireEvent(screen.getByText(/👋/), 'longPress')
  expect(screen.queryByText('Delete Message')).toBeTruthy()
  fireEvent.press(screen.getByText('Copy Message Text'))
  await act(async () => {})
  expect(clipboard.text).toBe('👋 @Ann 1 < 2')
})

test('a screen reader says what others comment, while it is seen', () => {
  const { item, leave } = openTab(PaperItemComments, {
    branch: { comments: [comment('old', { addedBy: 'ann' })] },
  })
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockClear()
  const add = (id: string, addedBy: string) =>
    act(() => {
      const addedAt = new Date(Date.now() + 1000 * item.get('comments').length).toISOString()
      item.set('comments', [...item.get('comments'), comment(id, { addedBy, addedAt })])
    })
  add('own', 'me')
  add('new', 'ann')
  leave()
  add('unseen', 'ann')
  expect(say.mock.calls).toEqual([['Ann\nnew']])
})

test('a comment stays when the right to delete it goes while the question stands there', () => {
  const { client, paper } = openTab(PaperItemComments, { branch: { comments: [comment('Look')] } })
  press('Delete comment')
  act(() => void paper.set('permissions', { paper: { value: 'NO' } }))
  act(() => pressAlertButton('Yes'))
  expect([alerts.at(-1)?.title, client.takeSent()]).toEqual(['Sorry', []])
})
