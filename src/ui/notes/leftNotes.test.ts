import { TaskClient } from '../../models/testing/TaskClient'
import { giveBackLeftNotes, markNotesClosed, markNotesOpen } from './leftNotes'

test('notes of a board that was archived while they were open are given back once it is active', async () => {
  const client = new TaskClient({
    PROJECT: { board: { permissions: { project: { value: 'NO' } } } },
    TASK: { task: { projectId: 'board', userIdEditingTinymceNotes: 'me' }, other: {} },
  })
  const restart = async () => {
    giveBackLeftNotes(client.entityManager)
    await new Promise(setImmediate)
    return client.takeSent()
  }
  client.takeSent()
  markNotesOpen({ entityType: 'TASK', entityId: 'task' })
  markNotesClosed('task', false)
  markNotesOpen({ entityType: 'TASK', entityId: 'other' })
  markNotesClosed('other', true)
  expect(await restart()).toEqual([])
  client.get('PROJECT', 'board').set('permissions', { project: { value: 'YES' } })
  expect(await restart()).toEqual([['task', ['/userIdEditingTinymceNotes', null]]])
  expect(await restart()).toEqual([])
})
