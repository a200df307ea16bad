import { documentId } from '../demo/documents'
import { demoLogin } from '../demoLogin'
import { testService } from '../testing/testService'

const ODD = {
  NOTIFICATION: { data: null },
  GROUP: { style: null },
  PAPER_ITEM: { relative: 'here' },
  PROJECT_BOARD_ITEM: { position: null, width: {} },
} as const

const service = testService(({ store }) => {
  for (const [type, values] of Object.entries(ODD)) {
    const table = type as keyof typeof ODD
    for (const record of store.all(table)) store.put(table, { ...record, ...values } as never)
  }
})

test('odd records that are held from before fail nothing', async () => {
  await service.restart()
  const open = (path: string, options?: RequestInit) =>
    fetch(`http://localhost:${service.running.port}${path}`, options)
  const login = await open('/auth/login', { method: 'POST', body: JSON.stringify(demoLogin) })
  const headers = { 'X-Auth-Token': (await login.json()).authToken }
  const pictures = [
    ['PROJECT', 'new-product'],
    ['PAPER', 'year'],
    ['PROJECT_BOARD', 'window'],
  ].map(([type, key = '']) => {
    const query = { entityType: type, entityId: documentId(key), id: `preview-${key}` }
    return `/api/v2/images?${new URLSearchParams(query as Record<string, string>)}`
  })
  const answers = ['/api/v2/init', ...pictures].map((path) => open(path, { headers }))
  expect((await Promise.all(answers)).map(({ status }) => status)).toEqual([200, 200, 200, 200])
})
