import { Store } from '../../../basics/disk/store'
import type { UserModel } from '../../../models/people/UserModel'
import { createMemoryFiles, useFiles as insertDisk } from '../../../platform/files/index.node'
import { askForLastingStorage } from './askForLastingStorage'

test('a browser is asked once to keep the files, and for no visitor', async () => {
  jest.spyOn(console, 'log').mockReturnValue()
  const askToKeep = jest.fn()
  insertDisk(Object.assign(createMemoryFiles(), { askToKeep }))
  await new Promise((done) => Store.setup(done))
  const person = (isVisitor: boolean) => ({ isAnonUser: () => isVisitor }) as UserModel
  askForLastingStorage(person(true))
  expect(askToKeep).not.toHaveBeenCalled()
  askForLastingStorage(person(false))
  await new Promise((done) => Store.clear(done))
  askForLastingStorage(person(false))
  expect(askToKeep).toHaveBeenCalledTimes(1)
})
