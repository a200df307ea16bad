import { createMemoryFiles, useFiles as insertDisk } from '../../platform/files/index.node'
import { useCredentials as insertCredentials } from '../../platform/secureStore/index.node'
import { Migrations } from './migrations'
import { Store } from './store'

const lines = jest.spyOn(console, 'log').mockReturnValue()

const run = () =>
  new Promise((done) => {
    new Migrations().run((error, migratedNow) => done([error, migratedNow]))
  })

beforeEach(async () => {
  insertDisk(createMemoryFiles())
  await new Promise((done) => Store.setup(done))
})

test('copies the token of earlier versions once, also across a logout', async () => {
  const old = { username: 'old', password: 'token' }
  const credentials = insertCredentials(new Map([['default', old]]))
  expect(await run()).toEqual([null, true])
  expect(credentials.get('tovra-token')).toEqual({ username: 'BriskoToken', password: 'token' })
  expect(credentials.get('default')).toEqual(old)

  credentials.delete('tovra-token')
  await new Promise((done) => Store.clear(done))
  expect(await run()).toEqual([null, false])
  expect(credentials.has('tovra-token')).toBe(false)
  expect(lines).toHaveBeenLastCalledWith('Migration: Successfully completed migrate.')
})

test('is over at once where there is no token', async () => {
  const credentials = insertCredentials()
  expect(await run()).toEqual([null, true])
  expect(credentials.size).toBe(0)
  expect(await run()).toEqual([null, false])
})
