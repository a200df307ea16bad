import { TaskClient } from '../../models/testing/TaskClient'
import { findMissingEntity } from './missingEntity'
import { resolveEntities } from './resolveEntities'

const client = new TaskClient({
  PROJECT: { board: {}, other: {} },
  GROUP: { column: { projectId: 'board' } },
  TASK: { task: { projectId: 'board', groupId: 'column' } },
  PAPER: { map: {} },
  PAPER_ITEM: { branch: { paperId: 'map', type: 'node' } },
  DISCUSSION_MESSAGE: { message: { discussionId: 'chat' } },
})

type Data = Parameters<typeof resolveEntities>[0]

test.each<[string, Data, string, string | null]>([
  [
    'a task stands where it is, whatever the details say',
    { taskId: 'task', projectId: 'other' },
    'task board column',
    null,
  ],
  ['a category tells its board', { groupId: 'column' }, 'board column', null],
  ['a branch tells its map', { paperItemId: 'branch' }, 'branch map', null],
  ['nothing is known of a missing task’s place', { taskId: 'x', groupId: 'column' }, '', 'TASK x'],
  [
    'the board brings the task, also where it is held',
    { taskId: 'x', projectId: 'board' },
    '',
    'PROJECT board',
  ],
  [
    'the last one brings the others',
    { paperItemId: 'x', paperId: 'map', discussionMessageId: 'y' },
    '',
    'DISCUSSION_MESSAGE y',
  ],
  ['a missing chat alone isn’t fetched', { discussionId: 'chat' }, '', null],
  [
    'but together with its message',
    { discussionMessageId: 'x', discussionId: 'chat' },
    '',
    'DISCUSSION chat',
  ],
])('%s', (_, data, held, missing) => {
  const entities = resolveEntities(data, client.entityManager)
  const { task, project, group, paperItem, paper } = entities
  const ids = [task, project, group, paperItem, paper].flatMap((each) => each?.id ?? [])
  expect(ids.join(' ')).toBe(held)
  const found = findMissingEntity(data, entities)
  expect(found && `${found.type} ${found.id}`).toBe(missing)
})
