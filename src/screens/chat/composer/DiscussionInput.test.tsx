import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { Api } from '../../../api/Api'
import type { Done } from '../../../api/types'
import { appInstance } from '../../../app/appInstance'
import type { DiscussionAttributes } from '../../../models/chats/discussionAttributes'
import { TaskClient } from '../../../models/testing/TaskClient'
import { alerts } from '../../../platform/alerts/index.node'
import {
  type TransferEvents,
  useFileTransfer as takeFilesWith,
} from '../../../platform/fileTransfer/index.node'
import { KitProvider } from '../../../ui/kit/KitProvider'
import type { Navigation } from '../../../ui/kit/screen/navigation'
import { UploadManager } from '../../../ui/upload/UploadManager'
import { UploadManagerContext } from '../../../ui/upload/UploadManagerContext'
import { DiscussionInput } from './DiscussionInput'

const toMember = (userId: string) => ({ userId, addedBy: 'me', addedAt: '' })
const toElement = (id: string) => `<entity type="USER" id="${id}" mention="true">@Ann</entity>`

const getField = () => screen.getByLabelText('Message')
const write = (text: string) => fireEvent.changeText(getField(), text)
const press = (label: string) => fireEvent.press(screen.getByText(label))
const runAndWait = (run: () => void) =>
  act(async () => {
    run()
    await new Promise<void>((done) => setTimeout(done, 20))
  })

function openComposer(chat: Partial<DiscussionAttributes> = {}) {
  const group = { type: 'MULTI_USER', members: ['me', 'ann', 'chris'].map(toMember), ...chat }
  const text = `${toElement('ann')}, ask ${toElement('ann2')}`
  const client = new TaskClient({
    USER: {
      me: {},
      ann: { fullname: 'Ann' },
      ann2: { fullname: 'Ann' },
      chris: { fullname: 'Christine' },
    },
    PROJECT: {
      archived: {
        members: [toMember('me')],
        permissions: { project: { value: 'NO', reason: 'PROJECT_ARCHIVED' } },
      },
    },
    DISCUSSION: { chat: group },
    DISCUSSION_MESSAGE: { old: { discussionId: 'chat', type: 'USER', createdBy: 'me', text } },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  const manager = new UploadManager({ entityManager: client.entityManager })
  const [onAddMessage, onEditEnd] = [jest.fn(), jest.fn()]
  const draw = (isEditing: boolean) => (
    <KitProvider>
      <UploadManagerContext value={manager}>
        <DiscussionInput
          discussion={client.get('DISCUSSION', 'chat')}
          isCurrent
          navigation={{} as Navigation}
          placeholderLabel="Message"
          editingMessage={isEditing ? client.get('DISCUSSION_MESSAGE', 'old') : null}
          onEditEnd={onEditEnd}
          onAddMessage={onAddMessage}
          onPressSendTask={() => {}}
        />
      </UploadManagerContext>
    </KitProvider>
  )
  const view = render(draw(false))
  const edit = (isEditing: boolean) => view.rerender(draw(isEditing))
  return { client, manager, onAddMessage, onEditEnd, edit, close: () => view.unmount() }
}

beforeEach(() => {
  alerts.length = 0
})

test('everybody is notified, those with the longest names first', () => {
  const { client, onAddMessage } = openComposer()
  write("@all it's on ")
  press('SEND')
  const message = expect.objectContaining({
    text: '<entity type="USER" mention="true">@all</entity> it&#x27;s on',
    notifiedUsers: [{ userId: 'chris' }, { userId: 'ann' }],
  })
  expect(client.takeSent()).toEqual([['DISCUSSION_MESSAGE', message]])
  expect(getField().props.value).toBe('')
  press('SEND')
  write(' \n')
  press('SEND')
  expect(client.takeSent()).toEqual([])
  expect(onAddMessage).toHaveBeenCalledTimes(1)
})

test.each<[string, Partial<DiscussionAttributes>, string]>([
  ['an archived board', { type: 'PROJECT', parentId: 'archived' }, 'Archived Task Board'],
  ['a board that is not held', { type: 'PROJECT', parentId: 'gone' }, 'Sorry'],
  ['a group that the user has left', { members: [toMember('ann')] }, 'Sorry'],
])('what can’t be sent stays in the field: %s', (_, chat, title) => {
  const { client, onAddMessage } = openComposer(chat)
  write('hello')
  press('SEND')
  expect(alerts.map((alert) => alert.title)).toEqual([title])
  expect(getField().props.value).toBe('hello')
  expect(client.takeSent()).toEqual([])
  expect(onAddMessage).not.toHaveBeenCalled()
})

test('a text leaves with the files that are there, the others wait for the next', async () => {
  const { client, manager, onAddMessage, close } = openComposer()
  const getUploadLocation = ({ filename }: { filename: string }, done: Done) => {
    setImmediate(() => done({ status: 200, body: { authorizedUrl: filename, url: filename } }))
    return { abort() {} }
  }
  client.entityManager.getAPI = () => ({ getUploadLocation }) as unknown as Api
  const transfers = new Map<string, TransferEvents>()
  takeFilesWith(({ url }, events) => {
    transfers.set(url, events)
    return { abort: () => transfers.delete(url) }
  })
  const add = (name: string) => {
    const file = { name, uri: name, size: 3 }
    const chat = { entityId: 'chat', entityType: 'DISCUSSION' }
    return runAndWait(() => manager.queueDiscussionAttachmentUpload({ ...chat, file }))
  }
  const finish = (name: string) => runAndWait(() => transfers.get(name)?.onEnd(200))
  const getNames = () =>
    client
      .get('DISCUSSION', 'chat')
      .getAttachments()
      .map((each) => each.filename)

  await add('long')
  await add('short')
  await finish('short')
  press('SEND')
  expect(client.takeSent()).toEqual([])
  write('look')
  await runAndWait(() => press('SEND'))
  expect(getNames()).toEqual(['short'])
  expect(client.takeSent()).toHaveLength(2)

  await finish('long')
  await runAndWait(() => press('SEND'))
  expect(getNames().sort()).toEqual(['long', 'short'])
  expect(client.takeSent()).toHaveLength(1)
  expect(onAddMessage).toHaveBeenCalledTimes(2)

  await add('never')
  close()
  expect([...transfers.keys()]).not.toContain('never')
  takeFilesWith()
})

test('an edit shows mentions as they are typed and gives the draft back', () => {
  const { client, onEditEnd, edit } = openComposer()
  write('draft')
  edit(true)
  expect(getField().props.value).toBe('@Ann, ask @Ann[1]')
  write(' ')
  press('SAVE')
  expect(onEditEnd).not.toHaveBeenCalled()
  edit(false)
  expect(getField().props.value).toBe('draft')

  edit(true)
  press('SAVE')
  expect(client.takeSent()).toEqual([])
  write('@Ann, ask @Ann[1]!')
  press('SAVE')
  expect(client.takeSent()).toEqual([
    ['old', ['/text', `${toElement('ann')}, ask ${toElement('ann2')}!`]],
  ])
  expect(onEditEnd).toHaveBeenCalledTimes(2)
})

test('between two people nobody has to be mentioned', () => {
  openComposer({ type: 'ONE_TO_ONE', members: ['me', 'ann'].map(toMember) })
  expect(screen.queryByLabelText('Mention someone')).toBeNull()
  expect(screen.getByLabelText('Send a task')).toBeTruthy()
})

test('the button begins a mention where the cursor is', () => {
  jest.useFakeTimers()
  const { client } = openComposer()
  write('to')
  fireEvent(getField(), 'selectionChange', { nativeEvent: { selection: { start: 2, end: 2 } } })
  fireEvent.press(screen.getByLabelText('Mention someone'))
  expect(getField().props.value).toBe('to @')
  // The list slides open.
  act(() => jest.advanceTimersByTime(300))
  fireEvent.press(screen.getByText('Christine'))
  expect(getField().props.value).toBe('to @Christine ')
  press('SEND')
  const message = expect.objectContaining({ notifiedUsers: [{ userId: 'chris' }] })
  expect(client.takeSent()).toEqual([['DISCUSSION_MESSAGE', message]])
  act(() => jest.advanceTimersByTime(300))
  jest.useRealTimers()
})
