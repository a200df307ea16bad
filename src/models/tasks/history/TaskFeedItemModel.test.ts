import { i18n } from '../../../i18n/i18n'
import { strictTranslate } from '../../testing/strictTranslate'
import { TaskClient } from '../../testing/TaskClient'
import { TaskFeedItemCollection } from './TaskFeedItemCollection'
import { TaskFeedItemModel } from './TaskFeedItemModel'

beforeEach(async () => {
  await i18n.changeLanguage('en')
  jest.spyOn(console, 'log').mockReturnValue()
})

type Type = keyof typeof TaskFeedItemModel.Types

function read(type: string, data: object, taskId?: string) {
  const attributes = { type: type as Type, data: { i18nCompatible: true, ...data }, taskId }
  return new TaskFeedItemModel({ ...attributes, text: 'stored' }).getText(strictTranslate)
}

const change = (oldValue: unknown, value: unknown) => ({ oldValue, value })
const ann = '<entity type="USER" id="ann">Ann</entity>'
const day = '<userdate date="2024-05-01"></userdate>'

test.each<[Type | 'NEW_TYPE', object, string]>([
  ['CREATE', {}, 'Created.'],
  ['CREATE', { i18nCompatible: false }, 'stored'],
  ['NEW_TYPE', {}, 'stored'],
  ['GROUP_CREATE', { value: 'A' }, 'stored'],
  ['UPDATE_COMMENTS_ADD', { value: 'comment' }, 'stored'],
  [
    'UPDATE_NAME',
    change('A & B', '<b>'),
    'Changed title from <value>A &amp; B</value> to <value>&lt;b&gt;</value>.',
  ],
  [
    'UPDATE_STATUS',
    change('IN_PROGRESS', 'ON_HOLD'),
    'Changed status from <value>In Progress</value> to <value>On Hold</value>.',
  ],
  ['UPDATE_STATUS', change('IN_PROGRESS', 'NEW_STATUS'), 'stored'],
  [
    'UPDATE_PERCENT_COMPLETE',
    change(0, 25),
    'Changed percent complete from <value>0%</value> to <value>25%</value>.',
  ],
  [
    'UPDATE_IMPORTANCE',
    change('NORMAL', 'VHIGH'),
    'Changed importance from <value>Normal</value> to <value>Very Important</value>.',
  ],
  [
    'UPDATE_URGENCY',
    change('HIGH', 'NORMAL'),
    'Changed urgency from <value>Urgent</value> to <value>Normal</value>.',
  ],
  [
    'UPDATE_SIZE',
    change('NEW_SIZE', 'LARGE'),
    'Changed effort from <value>Normal</value> to <value>Large</value>.',
  ],
  ['UPDATE_COVER_IMAGE', change(null, { largeUrl: 'a' }), 'Added cover image.'],
  ['UPDATE_COVER_IMAGE', change({ largeUrl: 'a' }, { largeUrl: 'b' }), 'Updated cover image.'],
  ['UPDATE_COVER_IMAGE', change({ largeUrl: 'a' }, null), 'Removed cover image.'],
  ['UPDATE_TAGS_ADD', { value: '1 < 2' }, 'Added tag <value>1 &lt; 2</value>.'],
  ['UPDATE_TAGS_REMOVE', {}, 'Removed tag <value></value>.'],
  ['UPDATE_ASSIGNED_ADD', { userEntityXml: ann }, `Assigned to ${ann}.`],
  [
    'UPDATE_GROUP_ID',
    { groupEntityXml: 'new', previousGroupEntityXml: 'old' },
    'Moved from category old into category new.',
  ],
  ['UPDATE_GROUP_ID', { groupEntityXml: 'new' }, 'Moved into category new.'],
  ['UPDATE_GROUP_ID', { previousGroupEntityXml: 'old' }, 'Took out of category old.'],
  ['UPDATE_GROUP_ID', {}, 'stored'],
  [
    'UPDATE_PROJECT_ID_SOURCE',
    change(null, 'board'),
    'Moved from <entity type="PROJECT" id="">another project</entity> into ' +
      '<entity type="PROJECT" id="board" dynamiccontenttype="PROJECT_NAME">another project</entity>.',
  ],
  [
    'DEPENDENCY_CREATE',
    { predecessorTaskId: 'a', successorTaskId: 'b' },
    'Created dependency from ' +
      '<entity type="TASK" id="a" dynamiccontenttype="TASK_NAME">another task</entity> to ' +
      '<entity type="TASK" id="b" dynamiccontenttype="TASK_NAME">another task</entity>.',
  ],
  [
    'UPDATE_ACTION_ZONE',
    { ...change(null, 'LATER'), userEntityXml: ann },
    `Set to <value>Soon</value> in the Planner for ${ann}.`,
  ],
  [
    'UPDATE_ACTION_ZONE',
    { ...change('NOW', 'NEXT'), userEntityXml: ann },
    `Changed from <value>Now</value> to <value>Next</value> in the Planner for ${ann}.`,
  ],
  ['UPDATE_DUE_AT', { dueAtText: day }, `Set due date to ${day}.`],
  ['UPDATE_DUE_AT', { oldDueAtText: day }, `Removed due date (${day}).`],
  ['UPDATE_DUE_AT', {}, 'stored'],
  [
    'UPDATE_START_AT',
    { oldStartAtText: 'Monday', startAtText: day },
    `Changed start date from Monday to ${day}.`,
  ],
  [
    'UPDATE_IMPORTANT_DATE_REMOVE',
    { value: { notes: null }, date: day },
    `Removed important date <value></value>, (${day}).`,
  ],
  [
    'UPDATE_IMPORTANT_DATE_UPDATE_NOTES',
    change({ notes: 'Fair' }, { notes: 'Fête' }),
    'Changed name of important date from <value>Fair</value> to <value>Fête</value>.',
  ],
  [
    'UPDATE_SUBTASKS_ADD',
    { value: { name: '"Oak"' } },
    'Added checklist item <value>&quot;Oak&quot;</value>.',
  ],
  [
    'UPDATE_SUBTASKS_UPDATE_STATUS',
    { value: 'COMPLETED', name: 'Oak' },
    'Completed checklist item <value>Oak</value>.',
  ],
  [
    'UPDATE_SUBTASKS_UPDATE_STATUS',
    { value: 'NOT_STARTED', name: 'Oak' },
    'Uncompleted checklist item <value>Oak</value>.',
  ],
  ['UPDATE_SUBTASKS_UPDATE_STATUS', { value: 'COMPLETED' }, 'stored'],
])('on a task, %s with %j', (type, data, text) => {
  expect(read(type, data, 'task')).toBe(text)
})

test.each<[Type, object, string]>([
  ['PROJECT_CREATE', {}, 'Task Board created.'],
  [
    'UPDATE_NAME',
    change('A', 'B'),
    'Changed Task Board title from <value>A</value> to <value>B</value>.',
  ],
  [
    'UPDATE_MEMBER_ADD',
    { userEntitiesXml: [ann, 'Bo', 'Cy'] },
    `Added Task Board members: ${ann}, Bo, Cy.`,
  ],
  ['GROUP_CREATE', { value: 'R&D' }, 'Category <value>R&amp;D</value> created.'],
  ['UPDATE_STATUS', change('IN_PROGRESS', 'COMPLETED'), 'stored'],
])('on a board, %s with %j', (type, data, text) => {
  expect(read(type, data)).toBe(text)
})

test('the history of a task begins with what is newest', () => {
  const items = new TaskFeedItemCollection([
    { _id: 'a1', taskId: 'a', type: 'UPDATE_COMMENTS_ADD' },
    { _id: 'a10', taskId: 'a', type: 'UPDATE_STATUS', data: change('IN_PROGRESS', 'COMPLETED') },
    { _id: 'b', taskId: 'b', type: 'UPDATE_STATUS', data: change('COMPLETED', 'IN_PROGRESS') },
    {
      _id: 'a2',
      taskId: 'a',
      type: 'UPDATE_COMMENTS_ADD',
      user: { _id: 'ann', fullname: 'Ann', avatarUrl: null, avatarPalette: null },
    },
  ])
  expect(items.filterByTaskId('a').pluck('_id')).toEqual(['a2', 'a10', 'a1'])
  expect(items.filterByTaskId('a').filterByComments().pluck('_id')).toEqual(['a2', 'a1'])
  expect(items.filterByCreatedByUser('ann').pluck('_id')).toEqual(['a2'])
  expect(items.filter((item) => item.isTaskCompleted()).map(({ id }) => id)).toEqual(['a10'])
})

test('users take back their own reactions, one emoji at a time', () => {
  const theirs = { addedBy: 'ann', emoji: '🎉', addedAt: '' }
  const client = new TaskClient({ TASK_FEED_ITEM: { item: { reactions: [theirs] } } })
  const item = client.get('TASK_FEED_ITEM', 'item')
  const list = () => item.get('reactions')?.map(({ addedBy, emoji }) => addedBy + emoji)
  item.addReaction(client.entityManager, '🎉')
  item.addReaction(client.entityManager, '🎉')
  item.addReaction(client.entityManager, '❤️')
  expect(list()).toEqual(['ann🎉', 'me🎉', 'me❤️'])
  item.removeReaction(client.entityManager, '🎉')
  expect(list()).toEqual(['ann🎉', 'me❤️'])
})

test('a reaction goes to the entry that is shown, also when it was fetched anew meanwhile', () => {
  const client = new TaskClient({ TASK_FEED_ITEM: { item: { reactions: [] } } })
  const before = client.get('TASK_FEED_ITEM', 'item')
  client.entityManager.getCollection('TASK_FEED_ITEM').remove(before)
  client.hold({ TASK_FEED_ITEM: { item: { reactions: [] } } })
  before.addReaction(client.entityManager, '🎉')
  expect(client.get('TASK_FEED_ITEM', 'item').get('reactions')).toMatchObject([{ emoji: '🎉' }])
})
