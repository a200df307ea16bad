import type { AttachmentRecord } from '../../src/models/attributeTypes'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

async function makeTask(client: TestClient, attachments: Partial<AttachmentRecord>[]) {
  const task = create('TASK', { name: 'With files', createdBy: client.userId, attachments })
  expect((await client.send(task)).results).toEqual([200])
  return (task.data.attributes as { _id: string })._id
}

async function upload(client: TestClient, filename: string, contentType: string) {
  const file = { filename, filesize: 5, contentType }
  const { authorizedUrl, url } = (await client.call('POST', '/api/v2/uploads', file)).body
  await fetch(authorizedUrl, { method: 'PUT', body: 'hello' })
  return url as string
}

test('who may see a task gets addresses of its files that open for anyone, and for a while', async () => {
  const ellen = await TestClient.signIn(service.running)
  const stranger = await TestClient.signUp(service.running, 'stranger@tovra.test')
  const name = `../../${'long'.repeat(75)}.png`
  const taskId = await makeTask(ellen, [
    { _id: 'picture', type: 'UPLOAD', filename: name, url: await upload(ellen, name, 'image/png') },
    { _id: 'link', type: 'LINK', filename: 'Site', url: 'https://tovra.test/files/a?b=c' },
    { _id: 'script', type: 'LINK', filename: 'Trap', url: 'javascript:alert(1)' },
  ])
  await ellen.send(update('TASK', taskId, (patches) => patches.update('name', 'Named')))

  const thumbnails = `/api/v2/tasks/thumbnail-urls?taskIds[]=${taskId}`
  const getFile = (client: TestClient, id: string) =>
    client.call('GET', `/api/v2/tasks/${taskId}/attachments/${id}/url?extraSizes[]=mediumUrl`)
  const small = (await ellen.call('GET', thumbnails)).body[taskId]
  expect(Object.keys(small)).toEqual(['picture'])
  const { url, mediumUrl } = (await getFile(ellen, 'picture')).body
  const single = `/api/v2/tasks/${taskId}/attachments/picture/thumbnail-url`
  const { thumbnailDownloadUrl } = (await ellen.call('GET', single)).body
  for (const address of [small.picture, url, mediumUrl, thumbnailDownloadUrl]) {
    expect(await (await fetch(address)).text()).toBe('hello')
  }
  const later = url.replace(/Expires=\d+/, 'Expires=9999999999')
  expect((await fetch(later)).status).toBe(403)

  expect((await getFile(ellen, 'link')).body).toEqual({ url: 'https://tovra.test/files/a?b=c' })
  expect((await getFile(ellen, 'script')).status).toBe(404)
  expect((await getFile(ellen, 'gone')).status).toBe(404)
  expect((await getFile(stranger, 'picture')).status).toBe(403)
  expect((await stranger.call('GET', thumbnails)).status).toBe(403)
})
