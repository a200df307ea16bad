import type { AnyPatchBuilder } from '../../src/entities/PatchBuilder'
import { documentId } from '../demo/documents'
import { taskId } from '../demo/taskId'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()
const board = documentId('autumn')
const shop = documentId('shop')
const chair = taskId('autumn', 'Sketch the reading chair')
const monday = { date: '2030-03-04T00:00:00.000Z', hasTime: false }
const mondayXml = '<userdate date="2030-03-04T00:00:00.000Z" hastime="false"></userdate>'

const anyDate = 'another date'
const anyFrom = `from ${anyDate}`

type Item = { _id: string; type: string; text: string; data: Record<string, unknown> }

const getItems = (received: { data: Record<string, unknown> }[]): Item[] =>
  received
    .filter(({ data }) => data.type === 'TASK_FEED_ITEM')
    .map(({ data }) => data.attributes as Item)

type Row = [change: (patches: AnyPatchBuilder) => unknown, ...texts: string[]]

const move =
  `Moved from <entity type="PROJECT" id="${board}" dynamiccontenttype="PROJECT_NAME">another project</entity>` +
  ` into <entity type="PROJECT" id="${shop}" dynamiccontenttype="PROJECT_NAME">another project</entity>.`

const rows: Row[] = [
  [
    (p) => p.update('name', 'A < B'),
    'Changed title from <value>Sketch the reading chair</value> to <value>A &lt; B</value>.',
  ],
  [
    (p) => p.update('percentComplete', 100).update('status', 'COMPLETED'),
    'Changed status from <value>In Progress</value> to <value>Completed</value>.',
  ],
  [(p) => p.update('dueAt', monday), `Changed due date from ${anyDate} to ${mondayXml}.`],
  [(p) => p.update('dueAt', null), `Removed due date (${mondayXml}).`],
  [
    (p) => p.add('importantDates', { _id: 'd', notes: 'Fair', startAt: monday }),
    `Added important date <value>Fair</value>, ${mondayXml}.`,
  ],
  [(p) => p.add('tags', 'loud'), 'Added tag <value>loud</value>.'],
  [
    (p) => p.add('subtasks', { _id: 's', name: 'Legs', status: 'NOT_STARTED' }),
    'Added checklist item <value>Legs</value>.',
  ],
  [
    (p) => p.updateByObject('subtasks', { _id: 's' }, 'status', 'COMPLETED'),
    'Completed checklist item <value>Legs</value>.',
  ],
  // An editor that saves again and again is one entry.
  [(p) => p.update('tinymceNotes', 'a'), 'Updated notes.'],
  [(p) => p.update('tinymceNotes', 'ab')],
  [(p) => p.update('projectListPosition', 5)],
  // Into a category that there isn't any more, where it doesn't go.
  [(p) => p.update('groupId', 'gone')],
  [(p) => p.update('projectId', shop).update('groupId', null), move, move],
]

test('what people do to a task stands in its history, newest last', async () => {
  const ellen = await TestClient.signIn(service.running)
  const ids: string[] = []
  for (const [change, ...texts] of rows) {
    const { received } = await ellen.send(update('TASK', chair, change))
    const items = getItems(received)
    const written = items.map(({ text }) =>
      text.replace(/from <userdate [^>]+><\/userdate>/, anyFrom),
    )
    expect(written).toEqual(texts)
    ids.push(...items.map(({ _id }) => _id))
  }
  expect(ids).toEqual([...ids].sort())

  const comment = {
    _id: 'c',
    addedBy: ellen.userId,
    text: 'So &amp; so',
    attachments: [{ attachmentId: 'file' }],
  }
  const { received } = await ellen.send(update('TASK', chair, (p) => p.add('comments', comment)))
  expect(getItems(received)).toMatchObject([
    { type: 'UPDATE_COMMENTS_ADD', data: { value: 'c', hasAttachment: true }, text: comment.text },
  ])
})

test('a board tells of its making, its members and its categories; clients get no say in it', async () => {
  const ellen = await TestClient.signIn(service.running)
  const tomas = await TestClient.signIn(service.running, 'tomas@tovra.test')
  const { userId } = ellen
  const tomasXml = `<entity type="USER" id="${tomas.userId}" dynamiccontenttype="USER_NAME">Tomás Rivera</entity>`
  const member = { _id: 'm', userId, permissionGroup: 'ADMIN' }
  const project = create('PROJECT', { name: 'Stool', ownerUserId: userId, members: [member] })
  const { _id: projectId } = project.data.attributes as { _id: string }
  const members = [{ _id: 't', userId: tomas.userId }]
  const { received } = await ellen.send(
    project,
    create('GROUP', { name: 'Wood', projectId }),
    { _id: 'add', type: 'ADD_PROJECT_MEMBERS', data: { projectId, members } },
    create('TASK', { name: 'Saw', projectId, assigned: [{ userId: tomas.userId }] }),
    create('TASK_FEED_ITEM', { type: 'CREATE', projectId }),
  )
  expect(getItems(received)).toMatchObject([
    { type: 'PROJECT_CREATE', text: 'Task Board created.' },
    { type: 'GROUP_CREATE', text: 'Category <value>Wood</value> created.' },
    { type: 'UPDATE_MEMBER_ADD', text: `Added Task Board members: ${tomasXml}.` },
    { type: 'CREATE', text: 'Created.' },
    { type: 'UPDATE_ASSIGNED_ADD', text: `Assigned to ${tomasXml}.` },
  ])
})

const changeTask = async (client: TestClient, id: string, change: Row[0]) =>
  getItems((await client.send(update('TASK', id, change))).received).map(({ type }) => type)

test('who goes on with the notes another day has changed them once more', async () => {
  const ellen = await TestClient.signIn(service.running)
  const write = (notes: string) =>
    changeTask(ellen, chair, (patches) => patches.update('tinymceNotes', notes))
  expect([await write('a'), await write('ab')]).toEqual([['UPDATE_NOTES'], []])
  service.running.setClockAhead(9 * 86_400_000)
  expect([await write('abc'), await write('abcd')]).toEqual([['UPDATE_NOTES'], []])
})

test('nobody gives the next one of a repeating task to its people', async () => {
  const ellen = await TestClient.signIn(service.running)
  const tomas = await TestClient.signIn(service.running, 'tomas@tovra.test')
  const repeats = { type: 'WEEK', frequency: 1, start: monday }
  const assigned = [ellen, tomas].map(({ userId }) => ({ userId }))
  const plants = { name: 'Water the plants', dueAt: monday, repeats, assigned, projectId: board }
  await ellen.send(create('TASK', { _id: 'plants', ...plants }))
  const types = await changeTask(ellen, 'plants', (p) => p.update('status', 'COMPLETED'))
  expect(types.sort()).toEqual(['CREATE', 'UPDATE_STATUS'])
})
