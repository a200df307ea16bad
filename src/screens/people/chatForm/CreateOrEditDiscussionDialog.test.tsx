import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { generateDiscussionUuid } from '../../../models/chats/DiscussionUuid'
import { TaskClient } from '../../../models/testing/TaskClient'
import { alerts, pressAlertButton } from '../../../platform/alerts/index.node'
import { backButton } from '../../../platform/backButton/index.node'
import { nextPicks } from '../../../platform/filePicker/index.node'
import { type TransferEvents, useFileTransfer } from '../../../platform/fileTransfer/index.node'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { UploadManager } from '../../../ui/upload/UploadManager'
import { UploadManagerContext } from '../../../ui/upload/UploadManagerContext'
import { CreateOrEditDiscussionDialog } from './CreateOrEditDiscussionDialog'
import { DiscussionAvatarDialog } from './DiscussionAvatarDialog'
import type { PictureChoice } from './useChatForm'

const photo = { path: 'a.png', mime: 'image/png', size: 1 }

const toMembers = (...ids: string[]) =>
  ids.map((userId) => ({ userId, addedBy: 'me', addedAt: '' }))

let client: TaskClient
let manager: UploadManager
let transfers: TransferEvents[]

const navigate = jest.fn()
const onClose = jest.fn()

beforeEach(() => {
  client = new TaskClient({
    USER: {
      me: { fullname: 'Mia', email: 'me@x.io' },
      ann: { fullname: 'Ann', email: 'ann@x.io' },
      bo: { fullname: 'Bo', email: 'bo@x.io' },
    },
    DISCUSSION: {
      group: {
        type: 'MULTI_USER',
        name: 'Team',
        createdBy: 'ann',
        members: toMembers('me', 'ann', 'bo'),
      },
    },
  })
  client.entityManager.user?.set({
    contacts: ['ann', 'bo'].map((userId) => ({ userId, status: 'CURRENT' as const })),
  })
  client.entityManager.getAPI = () =>
    ({
      getUploadLocation: (_: unknown, done: (answer: object) => void) => {
        setImmediate(() => done({ status: 200, body: { authorizedUrl: 'put', url: 'new.png' } }))
        return { abort() {} }
      },
    }) as never
  appInstance.controller = { entityManager: client.entityManager } as never
  manager = new UploadManager({ entityManager: client.entityManager })
  transfers = []
  useFileTransfer((_, events) => {
    transfers.push(events)
    return { abort() {} }
  })
  alerts.length = 0
  jest.clearAllMocks()
})

afterEach(() => useFileTransfer())

function show(groupId?: string) {
  const discussion = groupId ? client.get('DISCUSSION', groupId) : undefined
  const draw = (isVisible: boolean) => (
    <KitProvider>
      <UploadManagerContext value={manager}>
        <CreateOrEditDiscussionDialog
          discussion={discussion}
          isVisible={isVisible}
          onClose={onClose}
          navigation={{ navigate } as never}
        />
      </UploadManagerContext>
    </KitProvider>
  )
  const view = render(draw(true))
  return { setVisible: (isVisible: boolean) => view.rerender(draw(isVisible)) }
}

const settle = () =>
  act(async () => {
    for (let turn = 0; turn < 5; turn += 1) await new Promise((resolve) => setImmediate(resolve))
  })

async function press(label: string) {
  fireEvent.press(screen.queryByText(label) ?? screen.getByLabelText(label))
  await settle()
}

async function type(text: string) {
  const field = screen.getByRole('searchbox' as never)
  fireEvent.changeText(field, text)
  fireEvent(field, 'submitEditing')
  await settle()
}

const answerInvites = async () => {
  for (const answer of client.outbound.messageProcessedCallbacks.values()) answer?.(200)
  await settle()
}

const types = () => client.messages.map((message) => message.type)

test('a whole address is a choice like a contact', async () => {
  show()
  const field = screen.getByRole('searchbox' as never)
  fireEvent.changeText(field, 'new@x')
  expect(screen.getByText('No Results')).toBeTruthy()
  fireEvent.changeText(field, 'ann@x.io')
  expect(screen.queryAllByText('ann@x.io')).toHaveLength(1)
  // Ann's address ends like this one.
  fireEvent.changeText(field, 'nn@x.io')
  expect(screen.queryByText('No Results')).toBeNull()
  await press('nn@x.io')
  await press('START')
  expect(types()).toEqual(['ADD_CONTACTS'])
})

test('waiting for an invitation can be given up, and no chat comes of it later', async () => {
  show()
  expect(screen.queryByText('START')).toBeNull()
  await type('New@x.com')
  await press('START')
  expect(screen.queryByLabelText('Close')).toBeNull()
  act(() => void backButton.press())
  expect(onClose).not.toHaveBeenCalled()
  await answerInvites()
  expect(types()).toEqual(['ADD_CONTACTS'])
  // The server knew nobody by this address.
  await press('START')
  await answerInvites()
  expect(alerts.pop()?.message).toBe('This person could not be invited.')
  await press('START')
  client.hold({ USER: { newcomer: { email: 'new@x.com' } } })
  await answerInvites()
  const id = generateDiscussionUuid(['me', 'newcomer'])
  expect(client.entityManager.getCollection('DISCUSSION').get(id)).toBeTruthy()
  expect(navigate).toHaveBeenCalledTimes(1)
  expect(navigate).toHaveBeenCalledWith({
    routeName: 'People',
    key: `People-${id}`,
    params: { discussionId: id },
  })
  expect(onClose).toHaveBeenCalledTimes(1)
})

test("a group keeps what others change while it is edited, and one's picks when a picture fails", async () => {
  show('group')
  const name = () => screen.getByLabelText('Choose a chat name').props.value
  expect(screen.queryByText('SAVE')).toBeNull()
  for (const typed of ['Teams', 'Team']) {
    fireEvent.changeText(screen.getByLabelText('Choose a chat name'), typed)
  }
  act(() => void client.get('DISCUSSION', 'group').set('name', 'Crew'))
  expect(name()).toBe('Crew')
  expect(screen.queryByText('SAVE')).toBeNull()
  // Neither the user nor who made the chat can be taken out.
  expect(screen.getAllByLabelText(/^Remove /)).toHaveLength(1)
  await press('Remove Bo')

  nextPicks.push([photo])
  await press('Choose a chat image')
  await press('Pick image from gallery...')
  await press('SAVE')
  act(() => transfers[0]?.onProgress(1, 2))
  expect(screen.getByText('50%')).toBeTruthy()
  await act(async () => transfers[0]?.onEnd(0))
  await settle()
  expect(alerts.pop()?.title).toBe('Error')
  await press('SAVE')
  expect(manager.canExitSafely).toBe(false)
  await press('CANCEL')
  expect(manager.canExitSafely).toBe(true)
  expect(client.messages).toEqual([])
  await press('SAVE')
  await act(async () => transfers.at(-1)?.onEnd(200))
  await settle()
  expect(client.takeSent()).toEqual([
    ['group', ['/avatarUrl', 'new.png'], ['/members/_p0', undefined]],
  ])
  expect(onClose).toHaveBeenCalledTimes(1)
  expect(navigate).not.toHaveBeenCalled()
})

test.each<[string, PictureChoice, string | null, string[]]>([
  ['a new chat', undefined, null, ['REMOVE']],
  ['a new chat without one', null, null, []],
  ['a picture', undefined, 'old.png', ['REMOVE', 'VIEW']],
  ['a removed picture', null, 'old.png', ['RESTORE']],
  ['another picture', photo, 'old.png', ['REMOVE']],
])('%s has its buttons', (_, picture, avatarUrl, labels) => {
  const discussion = client.get('DISCUSSION', 'group')
  discussion.set('avatarUrl', avatarUrl)
  const dialog = { discussion, picture, onClose, onImageSelected: jest.fn() }
  render(
    <KitProvider>
      <DiscussionAvatarDialog isVisible {...dialog} />
    </KitProvider>,
  )
  const shown = screen.getAllByText(/^[A-Z]+$/).map(({ props }) => props.children)
  expect(shown).toEqual([...labels, 'CANCEL'])
})

test('of the chats found, the first three are shown, or all', async () => {
  const group = { type: 'MULTI_USER', members: toMembers('me', 'bo') }
  const names = ['Tea 1', 'Tea 2', 'Tea 3']
  client.hold({ DISCUSSION: Object.fromEntries(names.map((name) => [name, { ...group, name }])) })
  show()
  await type('te')
  expect(screen.getByText('Existing Chats (4)')).toBeTruthy()
  expect(screen.queryByText('Tea 3')).toBeNull()
  await press('Show all')
  await press('Tea 3')
  expect(navigate.mock.calls[0][0].params.discussionId).toBe('Tea 3')
  expect(types()).toEqual([])
})

test('a typed name outlives a search and the app, and goes when the dialog closes', async () => {
  show()
  await press('Bo')
  expect(screen.queryByLabelText('Choose a chat name (optional)')).toBeNull()
  await press('Ann')
  const getName = () => screen.getByLabelText('Choose a chat name (optional)')
  const title = '\u2069\u2068Bo\u2069\u2068, \u2069\u2068Ann\u2069\u2068'
  expect(screen.getByText(title, { includeHiddenElements: true })).toBeTruthy()
  fireEvent.changeText(getName(), 'Trip')
  await type('x')
  expect(screen.queryByLabelText('Choose a chat name (optional)')).toBeNull()
  await press('Clear')
  expect(getName().props.value).toBe('Trip')

  screen.unmount()
  const { setVisible } = show()
  expect(screen.queryByText('START')).toBeNull()
  await press('Bo')
  await press('Ann')
  expect(getName().props.value).toBe('Trip')

  await type('ME@x.io')
  act(() => pressAlertButton('View my notes'))
  expect(navigate.mock.calls[0][0].params.discussionId).toBe(generateDiscussionUuid(['me']))
  setVisible(false)
  setVisible(true)
  expect(screen.queryByText('START')).toBeNull()
})

test.each([
  ['is left by another chat', true, null],
  ['was typed for more people', false, 'Trip'],
])('of a chat with one person, a name that %s', async (_, isLeft, name) => {
  show()
  await press('Bo')
  await press('Ann')
  fireEvent.changeText(screen.getByLabelText('Choose a chat name (optional)'), 'Trip')
  if (isLeft) {
    screen.unmount()
    show()
    await press('Ann')
  } else await press('Remove Bo')
  await press('START')
  const chat = client.get('DISCUSSION', generateDiscussionUuid(['me', 'ann']))
  expect(chat.get('name')).toBe(name)
})
