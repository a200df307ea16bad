import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { i18n } from '../../i18n/i18n'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { TaskClient } from '../../models/testing/TaskClient'
import type { IncomingShare } from '../../platform/incomingShares'
import { otherApps } from '../../platform/incomingShares/index.node'
import { KitProvider } from '../../ui/kit/KitProvider'
import { SharingHandler } from './SharingHandler'
import { getShareTitle } from './shareText'

jest.mock('../../platform/incomingShares', () =>
  jest.requireActual('../../platform/incomingShares/index.node'),
)

const text = (...contents: string[]): IncomingShare => ({
  shareType: 'TEXT',
  data: contents.map((content) => ({ content, size: 0 })),
})

const files = (mimeType: string, ...types: string[]): IncomingShare => ({
  shareType: 'FILE',
  mimeType,
  data: types.map((type, at) => ({
    uri: `content://docs/${at}`,
    name: `${at}.bin`,
    type,
    size: 1,
  })),
})

test.each<[string, IncomingShare]>([
  ['Incoming URL', text('https://tovra.test/a?b=c')],
  ['Incoming URL', text('//localhost:8080')],
  ['Incoming snippet', text('see https://tovra.test')],
  ['Incoming snippet', text('tovra.test')],
  ['Incoming snippet', text('https://tovra')],
  ['Incoming', text('')],
  ['Incoming image', files('image/png', 'image/png')],
  ['Incoming images', files('image/*', 'image/png', 'image/jpeg', 'image/png')],
  ['Incoming files', files('*/*', 'image/png', 'application/pdf')],
])('%s', (title, share) => {
  expect(getShareTitle(i18n.t, share)).toBe(title)
})

describe('a share that comes in', () => {
  const uploads: unknown[] = []
  const navigate = jest.fn()
  const uploadManager = { queueEntityAttachmentUpload: (each: unknown) => uploads.push(each) }
  let client: TaskClient

  const draw = (isSignedIn: boolean) => (
    <KitProvider>
      <SharingHandler
        user={isSignedIn ? (client.entityManager.user as never) : null}
        getNavigation={() => ({ navigate }) as never}
        uploadManager={uploadManager as never}
      />
    </KitProvider>
  )
  const share = (incoming: IncomingShare) => act(async () => otherApps.share(incoming))

  async function makeTask(name: string): Promise<void> {
    if (!screen.queryByLabelText('Task name')) {
      fireEvent.press(screen.getByText('Create a new task'))
    }
    fireEvent.changeText(screen.getByLabelText('Task name'), name)
    await act(async () => fireEvent.press(screen.getByText('ADD')))
  }

  const findTask = (name: string) =>
    client.entityManager
      .getCollection('TASK')
      .find((task: TaskModel) => task.attributes.name === name)

  beforeEach(() => {
    uploads.length = 0
    client = new TaskClient({
      PROJECT: { inbox: { type: 'INBOX', permissions: { project: { value: 'YES' } } } },
      TASK: {
        old: {
          projectId: 'inbox',
          assigned: [{ userId: 'me' }],
          projectListPosition: 5,
          zones: { me: { zone: 'NOW', listPosition: 7 } },
        },
      },
    })
    client.get('PROJECT', 'inbox').loaded = true
    appInstance.controller = { entityManager: client.entityManager } as never
  })

  test('waits for the sign-in; the later one counts', async () => {
    render(draw(false))
    await share(text('first'))
    await share(text('second'))
    expect(screen.queryByText('Incoming snippet')).toBeNull()
    await act(async () => screen.rerender(draw(true)))
    expect(screen.getByText('second')).toBeTruthy()
    expect(screen.queryByText('first')).toBeNull()
  })

  test('becomes a task of the inbox, last among what is done now, and opens it', async () => {
    render(draw(true))
    await share(text('Milk,', 'eggs'))
    await makeTask('  ')
    expect(screen.getByText('Please enter a task name')).toBeTruthy()
    await makeTask(' Shopping ')
    const task = findTask('Shopping')
    expect(task?.attributes).toMatchObject({
      projectId: 'inbox',
      notes: 'Milk, eggs',
      followers: [{ userId: 'me' }],
      assigned: [{ userId: 'me', byUserId: 'me' }],
      projectListPosition: expect.any(Number),
      zones: { me: { zone: 'NOW' } },
    })
    expect(task?.attributes.zones.me.listPosition).toBeGreaterThan(7)
    const params = { taskId: task?.id }
    expect(navigate).toHaveBeenCalledWith({ routeName: 'Task', key: `Task-${task?.id}`, params })
    expect(screen.queryByText('Incoming snippet')).toBeNull()
  })

  test('gives its files to the task', async () => {
    render(draw(true))
    const incoming = files('*/*', 'image/png', 'application/pdf')
    await share({ ...incoming, data: [...incoming.data, { name: 'no address', size: 0 }] })
    await makeTask('Plans')
    const [file] = incoming.data
    const entityId = findTask('Plans')?.id
    expect(uploads).toHaveLength(2)
    expect(uploads[0]).toEqual({ file, entityType: 'TASK', entityId })
  })
})
