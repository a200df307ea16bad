import assert from 'node:assert/strict'
import { documentId } from '../../service/demo/documents'
import { demoLogin, secondLogin } from '../../service/demoLogin'
import type { TaskAttributes } from '../../src/models/tasks/taskAttributes'
import type { SimulatedClient } from '../SimulatedClient'
import { findTask, getStore, restart, type Scenarios, settle, signIn, startTeam } from './team'

/** Somebody adds files to a task, all in one go. */
function addFiles(client: SimulatedClient, task: string, names: string[]): void {
  const target = { entityId: findTask(client, task).id, entityType: 'TASK' }
  for (const name of names) {
    const file = { name, uri: name, size: name.length }
    client.app.uploads.manager?.queueEntityAttachmentUpload({ ...target, file })
  }
}

const getFiles = (client: SimulatedClient, task: string) =>
  (findTask(client, task).attributes as TaskAttributes).attachments.map(({ filename }) => filename)

/** The files that the comments on a task name. */
function getNamed(client: SimulatedClient, task: string) {
  const { attachments, comments } = findTask(client, task).attributes as TaskAttributes
  const ids = comments.flatMap(({ attachments }) => attachments ?? [])
  return ids.map(
    ({ attachmentId }) => attachments.find(({ _id }) => _id === attachmentId)?.filename,
  )
}

/** The files that the user has been told of since the app has started. */
const getLost = ({ app }: SimulatedClient): string[] =>
  app.alerts.flatMap(({ title, message = '' }) =>
    title === 'Upload failed' ? (message.split('\n\n')[0] ?? '').split('\n') : [],
  )

/** Each file is there once for everybody, or its owner knows that it isn't. Gives how many are there. */
function expectAll([ellen, priya]: SimulatedClient[], task: string, names: string[]): number {
  assert.ok(ellen && priya)
  const files = getFiles(priya, task)
  assert.deepEqual(getFiles(ellen, task), files)
  assert.deepEqual(getNamed(priya, task), files)
  const found = names.map((name) => [...files, ...getLost(ellen)].filter((each) => each === name))
  assert.deepEqual(found.flat(), names)
  return names.filter((name) => files.includes(name)).length
}

/** The power goes in each change of the disk that the files lead to. */
const cutPowerInUpload: Scenarios[string] = async (world) => {
  const { ellen } = await startTeam(world)
  let [attempt, saved] = [0, 0]
  for (const writtenShare of [0, 0.5, 1]) {
    let hasDied = true
    for (let changes = 0; hasDied; changes += 1) {
      attempt += 1
      const names = ['plan', 'front', 'back'].map((name) => `${name} ${attempt}`)
      addFiles(ellen, 'Oak', names)
      await world.time.pass(1)
      ellen.cutPowerAfter(changes, writtenShare)
      await world.time.pass(5000)
      hasDied = !ellen.isRunning
      ellen.forgetFaults()
      if (hasDied) await restart(world, ellen)
      await settle(world)
      const count = expectAll(world.clients, 'Oak', names)
      if (hasDied) saved += count
    }
  }
  assert.ok(saved > 0)
}

const endSignInDuringUpload: Scenarios[string] = async (world) => {
  const { ellen } = await startTeam(world)
  let saved = 0
  for (const delay of [100, 200, 300, 400, 600]) {
    const names = ['plan', 'front', 'back', 'side'].map((name) => `${name} ${delay}`)
    addFiles(ellen, 'Oak', names)
    await world.time.pass(delay)
    await ellen.revokeSignIn()
    ellen.controller?.checkSequenceNumber()
    await world.time.runUntil(() => ellen.isSignedOut)

    // Priya borrows the device.
    await signIn(world, ellen, secondLogin)
    assert.deepEqual(getLost(ellen), [])
    ellen.controller?.logout()
    await world.time.runUntil(() => ellen.isSignedOut)

    await signIn(world, ellen, demoLogin)
    await settle(world)
    saved += expectAll(world.clients, 'Oak', names)
    ellen.app.alerts.length = 0
  }
  assert.ok(saved > 0)
}

/** The device knows of the file only that it was on its way. */
const fillDiskInUpload: Scenarios[string] = async (world) => {
  const { ellen, priya } = await startTeam(world)
  const place = { projectBoardId: documentId('window'), middle: { x: 9000, y: 500 } }
  const { id } = ellen.app.createItem('image', place, getStore(ellen))
  await settle(world)
  const file = { name: 'hall.png', uri: 'hall.png', size: 8 }
  const owner = { entityType: 'PROJECT_BOARD_ITEM', entityId: id }
  ellen.app.uploads.manager?.queueUpload({ type: 'UPLOAD', ...owner, file })
  await world.time.pass(20)
  ellen.fullFiles = /./
  await settle(world)
  await restart(world, ellen, false)
  await world.time.pass(1000)
  ellen.setNetwork(true)
  await settle(world)
  for (const client of [ellen, priya]) {
    const item = getStore(client).getCollection('PROJECT_BOARD_ITEM').get(id)
    assert.equal(item?.getAttachments().length, 1, client.name)
  }
  assert.deepEqual(getLost(ellen), [])
}

export const files: Scenarios = {
  'a picture that had arrived stays on its whiteboard, though the disk was full by then':
    fillDiskInUpload,
  'files that had arrived when the app ended are there once, and the others are named':
    cutPowerInUpload,
  'files of a sign-in that has ended wait for their user alone': endSignInDuringUpload,
}
