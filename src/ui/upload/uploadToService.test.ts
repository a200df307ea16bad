import { demoLogin } from '../../../service/demoLogin'
import { create, TestClient as ServiceClient } from '../../../service/testing/TestClient'
import { testService } from '../../../service/testing/testService'
import { Api } from '../../api/Api'
import { TestClient } from '../../entities/testing/TestClient'
import type { TaskAttributes } from '../../models/tasks/taskAttributes'
import { sendFromNode, useFileTransfer } from '../../platform/fileTransfer/index.node'
import type { UploadListenerPayload } from './types'
import { UploadManager } from './UploadManager'

const service = testService()

afterEach(() => useFileTransfer())

/** The entity manager of a device on which the demo user is signed in and holds one task. */
async function signIn(server: ServiceClient, task: Record<string, unknown>) {
  const client = new TestClient()
  await client.start()
  for (const [entityType, attributes] of [
    ['USER', { _id: server.userId }],
    ['TASK', task],
  ] as const) {
    client.entityManager.addEntity({ entityType, attributes, sendToServer: false })
  }
  client.entityManager.user = client.entityManager.getCollection('USER').get(server.userId) ?? null
  const { authToken } = (await server.call('POST', '/auth/login', demoLogin)).body
  const url = `http://localhost:${service.running.port}/api`
  const credentials = { getClientId: () => 'device', authToken }
  const api = new Api({
    url,
    sourceName: 'android',
    sourceVersion: '1.0.0',
    agent: 'test',
    service: credentials,
  })
  client.entityManager.getAPI = () => api
  return client
}

test('files go to the service, and one change attaches those that it took', async () => {
  jest.spyOn(console, 'log').mockReturnValue()
  const server = await ServiceClient.signIn(service.running)
  const creation = create('TASK', { name: 'Plan the party' })
  await server.send(creation)
  const { _id: entityId } = creation.data.attributes as { _id: string }
  const getTask = async () => (await server.call('GET', `/api/v2/tasks/${entityId}`)).body.tasks[0]
  const client = await signIn(server, await getTask())
  const manager = new UploadManager({ entityManager: client.entityManager })
  useFileTransfer((transfer, events) =>
    sendFromNode(
      transfer.size === 2 ? { ...transfer, url: `${transfer.url}-wrong` } : transfer,
      events,
    ),
  )

  const done = new Promise<UploadListenerPayload>((resolve) => {
    manager.addListener('ENTITY_ATTACHMENT', entityId, 'BATCH_DONE', resolve)
  })
  for (const [name, text] of [
    ['guests.txt', 'a'],
    ['refused.txt', 'bb'],
    ['süß & 100%.txt', 'ccc'],
  ] as const) {
    const uri = `data:text/plain,${text}`
    const file = { name, uri, type: 'text/plain', size: text.length }
    manager.queueEntityAttachmentUpload({ entityId, entityType: 'TASK', file })
  }
  const { failedUploads = [] } = await done
  expect(failedUploads.map(({ filename }) => filename)).toEqual(['refused.txt'])

  const [message, ...others] = client.outbound.messageQueue
  expect(others).toEqual([])
  expect((await server.send(message as never)).results).toEqual([200])
  const { attachments, comments } = (await getTask()) as TaskAttributes
  expect(attachments).toMatchObject([
    { filename: 'guests.txt', filesize: 1, type: 'UPLOAD', addedBy: server.userId },
    { filename: 'süß & 100%.txt', filesize: 3, addedAt: attachments[0]?.addedAt },
  ])
  expect(comments).toMatchObject([
    { text: '', attachments: attachments.map(({ _id }) => ({ attachmentId: _id })) },
  ])
  const stored = await fetch(attachments[1]?.url ?? '')
  expect([stored.headers.get('content-type'), await stored.text()]).toEqual(['text/plain', 'ccc'])
  await client.written()
})
