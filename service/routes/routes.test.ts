import fs from 'node:fs'
import { join } from 'node:path'
import { documentId } from '../demo/documents'
import { TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

test('an upload address takes one file, which then opens for good', async () => {
  const ellen = await TestClient.signIn(service.running)
  const file = { filename: 'plan ä.txt', filesize: 5, contentType: 'text/plain' }
  const { authorizedUrl, url } = (await ellen.call('POST', '/api/v2/uploads', file)).body
  const put = () => fetch(authorizedUrl, { method: 'PUT', body: 'hello' })
  expect((await put()).status).toBe(200)
  expect((await put()).status).toBe(403)
  const answer = await fetch(url)
  expect([answer.headers.get('content-type'), await answer.text()]).toEqual(['text/plain', 'hello'])

  const tooLarge = await ellen.call('POST', '/api/v2/uploads', { ...file, filesize: 22_020_097 })
  expect(tooLarge.body.error).toMatchObject({
    code: 'FILESIZE_TOO_LARGE',
    uploadByteLimit: 22_020_096,
  })
})

test.each([
  ['a file', /files/],
  ['the record of a file', /^\d+$/],
])(
  'where the disk has no room for %s, nothing stays there, and it can be sent again',
  async (_, place) => {
    const ellen = await TestClient.signIn(service.running)
    const file = { filename: 'plan.txt', filesize: 5, contentType: 'text/plain' }
    const { authorizedUrl, url } = (await ellen.call('POST', '/api/v2/uploads', file)).body
    const put = () => fetch(authorizedUrl, { method: 'PUT', body: 'hello' })
    const list = () => fs.readdirSync(join(service.dataDir, 'files'))
    const earlier = list()
    const write = fs.writeFileSync
    const disk = jest.spyOn(fs, 'writeFileSync').mockImplementation((path, content) => {
      if (!place.test(String(path))) return write(path, content)
      write(path, String(content).slice(0, 3))
      throw new Error('No space left on device')
    })
    expect((await put()).status).toBe(500)
    disk.mockRestore()
    expect(list()).toEqual(earlier)
    expect((await put()).status).toBe(200)
    expect(await (await fetch(url)).text()).toBe('hello')
  },
)

test.each([
  ['image/png', null],
  ['text/plain; charset=utf-8', null],
  ['application/pdf', null],
  ['text/html', 'attachment'],
  ['image/svg+xml', 'attachment'],
  ['image/png, text/html', 'attachment'],
])(
  'a file of the type "%s" that anybody has put there passes for no page of the service',
  async (contentType, kind) => {
    const visitor = await TestClient.visit(service.running)
    const file = { filename: 'a', filesize: 5, contentType }
    const { authorizedUrl, url } = (await visitor.call('POST', '/api/v2/uploads', file)).body
    await fetch(authorizedUrl, { method: 'PUT', body: 'hello' })
    expect((await fetch(url)).headers.get('content-disposition')).toBe(kind)
  },
)

test('the real-time call waits for the next message, and gets only the number of a long one', async () => {
  const ellen = await TestClient.signIn(service.running)
  const { channelId } = (await ellen.call('POST', '/api/v2/client')).body
  const subscribe = async (timetoken: string) =>
    (await ellen.call('GET', `/v2/subscribe/local/${channelId}/0?tt=${timetoken}`)).body
  const { t, m } = await subscribe('0')
  expect(m).toEqual([])

  const waiting = subscribe(t.t)
  service.running.publish(ellen.userId, 'RETRIEVE_CONTACT_TASKS', { id: 'a' })
  const first = await waiting
  expect(first.m).toMatchObject([{ c: channelId, d: { sequenceNumber: 1, data: { id: 'a' } } }])
  service.running.publish(ellen.userId, 'RETRIEVE_CONTACT_TASKS', { id: 'a'.repeat(40_000) })
  expect((await subscribe(first.t.t)).m).toMatchObject([
    { d: { sequenceNumber: 2, partial: true } },
  ])
})

test('pictures are found page by page and open at the address given', async () => {
  const ellen = await TestClient.signIn(service.running)
  const search = async (searchTerm: string, page: number) =>
    (await ellen.call('POST', '/api/v2/unsplashSearch', { searchTerm, page, perPage: 2 })).body
  const all = await search('', 1)
  expect(all.results).toHaveLength(2)
  expect((await search('', all.total_pages)).results[0].id).not.toBe(all.results[0].id)
  const [table] = (await search('Table', 1)).results
  expect((await fetch(table.urls.regular)).headers.get('content-type')).toBe('image/png')
})

test.each([
  ['PROJECT', 'projects', 'new-product', '/projects/new?fromProjectId='],
  ['PAPER', 'mindmaps', 'year', '/mindmaps/'],
] as const)(
  'the link to a %s leads into the app while it is public',
  async (type, path, key, to) => {
    const ellen = await TestClient.signIn(service.running)
    const id = documentId(key)
    const open = async () => {
      const url = `http://localhost:${service.running.port}/share/${path}/${id}`
      const { status, headers } = await fetch(url, { redirect: 'manual' })
      return headers.get('location') ?? status
    }
    expect(await open()).toBe(404)
    await ellen.send(update(type, id, (patches) => patches.update('visibility', 'PUBLIC')))
    expect(await open()).toBe(200)
    service.running.setAppUrl('http://localhost:1')
    expect(await open()).toBe(`http://localhost:1${to}${id}`)
  },
)
