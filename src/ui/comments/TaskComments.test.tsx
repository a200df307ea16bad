import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { Api } from '../../api/Api'
import type { Done } from '../../api/types'
import { appInstance } from '../../app/appInstance'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { TaskClient } from '../../models/testing/TaskClient'
import {
  type TransferEvents,
  useFileTransfer as takeFilesWith,
} from '../../platform/fileTransfer/index.node'
import { KitProvider } from '../kit/KitProvider'
import { UploadManager } from '../upload/UploadManager'
import { UploadManagerContext } from '../upload/UploadManagerContext'
import { findMentionable } from './findMentionable'
import { TaskComments } from './TaskComments'

const member = (userId: string, permissionGroup = 'DEFAULT') => ({ userId, permissionGroup })
const permissions = { 'project/task': { value: 'YES' } }
const runAndWait = (run: () => void) =>
  act(async () => {
    run()
    await new Promise<void>((done) => setTimeout(done, 20))
  })
const press = (label: string) => fireEvent.press(screen.getByLabelText(label))
const write = (text: string) => fireEvent.changeText(screen.getByLabelText('Add comment'), text)

function start() {
  const members = [member('guest', 'ASSIGNED_TASKS'), member('bo'), member('me'), member('gone')]
  const client = new TaskClient({
    USER: { me: {}, ann: {}, bo: {}, guest: {} },
    PROJECT: { board: { members, permissions } },
    TASK: { task: { projectId: 'board' }, loose: { createdBy: 'ann' } },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  return client
}

/** Files arrive when the test says so. */
function openComposer() {
  const client = start()
  const getUploadLocation = ({ filename }: { filename: string }, done: Done) => {
    const body = { authorizedUrl: filename, url: `at:${filename}` }
    setImmediate(() => done({ status: 200, body }))
    return { abort() {} }
  }
  client.entityManager.getAPI = () => ({ getUploadLocation }) as unknown as Api
  const transfers = new Map<string, TransferEvents>()
  takeFilesWith(({ url }, events) => {
    transfers.set(url, events)
    return { abort: () => transfers.delete(url) }
  })
  const manager = new UploadManager({ entityManager: client.entityManager })
  const onAddComment = jest.fn()
  const draw = () => {
    view = render(
      <UploadManagerContext value={manager}>
        <KitProvider>
          <TaskComments
            task={client.task}
            project={client.get('PROJECT', 'board')}
            themeStyle="STYLE_1"
            uploadManager={manager}
            onAddComment={onAddComment}
          />
        </KitProvider>
      </UploadManagerContext>,
    )
  }
  let view: ReturnType<typeof render> | undefined
  draw()
  return {
    client,
    draw,
    manager,
    onAddComment,
    transfers,
    close: () => view?.unmount(),
    add: (...names: string[]) =>
      runAndWait(() => {
        for (const name of names) {
          const file = { name, uri: name, size: 3 }
          manager.queueCommentAttachmentUpload({ entityId: 'task', entityType: 'TASK', file })
        }
      }),
    finish: (name: string, status = 200) => runAndWait(() => transfers.get(name)?.onEnd(status)),
  }
}

afterEach(() => takeFilesWith())

test('files that have arrived go with the comment, also when the last one is given up', async () => {
  const { client, manager, onAddComment, add, finish } = openComposer()
  await add('a', 'b', 'long')
  await finish('b')
  await finish('a')
  write('look')
  press('Send')
  expect(onAddComment).not.toHaveBeenCalled()
  write('')

  const ids = manager.getLinkedUploadIds({ type: 'COMMENT_ATTACHMENT', entityId: 'task' })
  await runAndWait(() => manager.cancelUpload(ids[2] ?? ''))
  press('Send')
  const [, ...patches] = client.takeSent()[0] as [string, ...[string, object][]]
  const file = { addedBy: 'me', filesize: 3, thumbnailUrl: null, type: 'UPLOAD' }
  const attachments = [{ attachmentId: ids[0] }, { attachmentId: ids[1] }]
  expect(patches).toEqual([
    ['/attachments/_p0', expect.objectContaining({ ...file, filename: 'a', url: 'at:a' })],
    ['/attachments/_p0', expect.objectContaining({ ...file, filename: 'b', url: 'at:b' })],
    ['/comments/_p0', expect.objectContaining({ text: '', notifiedUsers: [], attachments })],
  ])
  expect(onAddComment).toHaveBeenCalledWith(client.task.get('comments')[0])
  expect(manager.getUpload(ids[0] ?? '')).toBeUndefined()
})

test('a file that has failed stays when the text goes, and can still follow', async () => {
  const { client, add, finish } = openComposer()
  await add('a', 'b')
  await finish('a')
  await finish('b', 0)
  write('look')
  press('Send')
  expect(client.task.get('attachments')).toMatchObject([{ filename: 'a' }])
  await runAndWait(() => press('Try again'))
  await finish('b')
  screen.getByText('Done')
})

test('what is typed waits with the files that have arrived, until it is sent', async () => {
  const { client, draw, close, add, finish } = openComposer()
  write('See the plan')
  await add('plan', 'long')
  await finish('plan')
  close()
  draw()
  expect(screen.getByLabelText('Add comment').props.value).toBe('See the plan')
  await runAndWait(() => press('Send'))
  expect(client.task.get('comments')).toMatchObject([{ text: 'See the plan' }])
  expect(client.task.get('attachments')).toMatchObject([{ filename: 'plan', url: 'at:plan' }])
  close()
  draw()
  expect(screen.getByLabelText('Add comment').props.value).toBe('')
  expect(screen.queryByText('plan')).toBeNull()
})

test('who loses the right while writing can still copy the text, but not send it', () => {
  const { client, draw, close } = openComposer()
  write('See the plan')
  close()
  client.get('PROJECT', 'board').set('permissions', { 'project/task': { value: 'NO' } } as never)
  draw()
  const field = () => screen.getAllByLabelText('Add comment')[0]?.props
  expect(field()).toMatchObject({ value: 'See the plan', editable: true })
  press('Send')
  expect(client.takeSent()).toEqual([])
  write('')
  expect(field()).toMatchObject({ value: '', editable: false })
})

test('blanks are no comment, and whoever leaves gives up the files', async () => {
  const { client, transfers, close, add } = openComposer()
  write(' \n')
  press('Send')
  expect(client.takeSent()).toEqual([])
  await add('long')
  close()
  expect([...transfers.keys()]).toEqual([])
})

test('who joins the board while its task is open can be mentioned', async () => {
  const { client } = openComposer()
  client.get('USER', 'ann').set('fullname', 'Ann Lee')
  const board = client.get('PROJECT', 'board')
  board.set('members', [...board.get('members'), member('ann')] as never)
  write('@')
  fireEvent.press(await screen.findByText('Ann Lee'))
  press('Send')
  expect(client.task.get('comments')[0]?.notifiedUsers).toEqual([{ userId: 'ann' }])
})

test('only those who see the task can be mentioned', () => {
  const client = start()
  const [task, loose] = [client.task, client.get('TASK', 'loose')]
  const find = (where: TaskModel, board?: ProjectModel) =>
    findMentionable(where, board, client.entityManager).map(({ id }) => id)
  const toAssigned = (userId: string) => ({ userId, byUserId: 'me', addedAt: '' })
  const board = client.get('PROJECT', 'board')
  expect(find(task, board)).toEqual(['bo'])
  task.set({ assigned: [toAssigned('guest')] })
  expect(find(task, board)).toEqual(['guest', 'bo'])
  loose.set({ assigned: ['me', 'bo', 'ann'].map(toAssigned) })
  expect(find(loose)).toEqual(['ann', 'bo'])
})
