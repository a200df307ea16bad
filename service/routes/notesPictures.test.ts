import { demoLogin, newcomerLogin } from '../demoLogin'
import { getPicture } from '../pictures/getPicture'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

const PNG = getPicture('chair') as Buffer

const address = () => `http://localhost:${service.running.port}`

async function logIn(email: string): Promise<string> {
  const body = JSON.stringify({ ...demoLogin, email })
  const answer = await fetch(`${address()}/auth/login`, { method: 'POST', body })
  return ((await answer.json()) as { authToken: string }).authToken
}

async function send(fields: Record<string, string>, file: Buffer | string = PNG) {
  const body = new FormData()
  for (const [name, value] of Object.entries(fields)) body.append(name, value)
  body.append('file', new Blob([new Uint8Array(Buffer.from(file))], { type: 'image/png' }), 'a.png')
  const answer = await fetch(`${address()}/api/public/froala-upload`, { method: 'POST', body })
  return { answer, status: answer.status, body: (await answer.json()) as { link: string } }
}

test('whoever may edit notes adds pictures to them, which open for good and can’t run', async () => {
  const ellen = await TestClient.signIn(service.running)
  await ellen.send(
    create('PROJECT', { _id: 'board', ownerUserId: ellen.userId }),
    create('TASK', { _id: 'task', projectId: 'board' }),
    create('PAPER', { _id: 'map', ownerUserId: ellen.userId }),
    create('PAPER_ITEM', { _id: 'branch', paperId: 'map', type: 'node' }),
    create('PROJECT_BOARD', { _id: 'whiteboard', ownerUserId: ellen.userId }),
    create('PROJECT_BOARD_ITEM', { _id: 'note', type: 'note', projectBoardId: 'whiteboard' }),
  )
  const authToken = await logIn(demoLogin.email)
  const task = { authToken, entityType: 'TASK', entityId: 'task' }
  const { answer, body } = await send(task)
  expect(answer.headers.get('access-control-allow-origin')).toBe('*')
  const picture = await fetch(body.link)
  expect(Buffer.from(await picture.arrayBuffer())).toEqual(PNG)
  expect(picture.headers.get('content-type')).toBe('image/png')
  expect(picture.headers.get('content-security-policy')).toBe('sandbox')
  expect(picture.headers.get('x-content-type-options')).toBe('nosniff')

  const branch = { authToken, entityType: 'PAPER_ITEM', entityId: 'branch' }
  const note = { authToken, entityType: 'PROJECT_BOARD_ITEM', entityId: 'note' }
  expect([(await send(branch)).status, (await send(note)).status]).toEqual([200, 200])
  expect((await send(task, '<svg onload="alert(1)"/>')).status).toBe(415)
  expect((await send(task, Buffer.concat([PNG, Buffer.alloc(10_485_760)]))).status).toBe(413)

  const stranger = await logIn(newcomerLogin.email)
  expect((await send({ ...task, authToken: stranger })).status).toBe(404)
  expect((await send({ ...task, authToken: 'made up' })).status).toBe(403)
  expect((await send({ ...task, entityType: 'USER', entityId: ellen.userId })).status).toBe(404)
  await ellen.send(update('PROJECT', 'board', (patches) => patches.update('archived', true)))
  expect((await send(task)).status).toBe(403)
})
