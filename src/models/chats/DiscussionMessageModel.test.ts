/** @jest-environment ./scripts/timeZoneEnvironment.js */
import { entityXml } from '../../i18n/entityXml'
import { i18n } from '../../i18n/i18n'
import { DiscussionMessageCollection } from './DiscussionMessageCollection'
import { DiscussionMessageModel } from './DiscussionMessageModel'
import type { DiscussionNoticeData } from './messageAttributes'

declare const setTimeZone: (zone: string) => void

beforeEach(() => i18n.changeLanguage('en'))

const [ann, bo, cy] = ['Ann', 'Bo & Co', 'Cy'].map((text) =>
  entityXml({ text, type: 'USER', id: text.slice(0, 2) }),
) as [string, string, string]

test.each<[DiscussionNoticeData, string]>([
  [{ type: 'CREATED' }, `${ann} created chat`],
  [
    {
      type: 'NAME_UPDATED',
      oldDiscussionNameData: { discussionType: 'MULTI_USER', memberNames: ['A', 'B'] },
      discussionNameData: { discussionName: '<New>' },
    },
    `${ann} changed name from A and B to &lt;New&gt;`,
  ],
  [{ type: 'AVATAR_UPDATED', avatarUrl: 'x' }, `${ann} changed chat image`],
  [{ type: 'AVATAR_UPDATED', avatarUrl: '' }, `${ann} removed chat image`],
  [{ type: 'ATTACHMENT_ADDED', attachmentIds: ['1'] }, `${ann} uploaded 1 attachment`],
  [{ type: 'ATTACHMENT_ADDED', attachmentIds: ['1', '2', '3'] }, `${ann} uploaded 3 attachments`],
  [{ type: 'MEMBER_REMOVED', userEntites: [bo] }, `${bo} left`],
  [{ type: 'MEMBER_ADDED', userEntites: [ann, bo] }, `${ann} and ${bo} joined`],
  [{ type: 'MEMBER_ADDED', userEntites: [ann, bo, cy] }, `${ann}, ${bo} and ${cy} joined`],
  [{ type: 'ANYTHING_NEW' }, 'stored'],
  [{ type: 'CREATED', i18nCompatible: false }, 'stored'],
])('the notice %j', (data, text) => {
  const notice = new DiscussionMessageModel({
    type: 'NOTICE',
    text: 'stored',
    data: { i18nCompatible: true, sourceUserEntityXml: ann, ...data },
  })
  expect(notice.getText(i18n.t)).toBe(text)
})

test('attachments belong to messages and to notices of them', () => {
  const read = (data?: DiscussionNoticeData) => {
    const message = new DiscussionMessageModel({ type: 'USER', text: `Hi ${bo}`, data })
    expect([message.getText(i18n.t), message.getTextFromXML()]).toEqual([`Hi ${bo}`, 'Hi Bo & Co'])
    return [message.hasAttachment(), message.getAttachmentIds()]
  }
  expect(read()).toEqual([false, []])
  expect(read({ attachmentIds: [] })).toEqual([false, []])
  expect(read({ attachmentIds: ['1'] })).toEqual([true, ['1']])
  expect(read({ type: 'ATTACHMENT_ADDED' })).toEqual([true, []])
})

const ids = (messages: DiscussionMessageCollection) => messages.pluck('_id').join(' ')

test('the messages of a chat follow what comes and goes', () => {
  const messages = new DiscussionMessageCollection([{ _id: '1', discussionId: 'chat' }])
  const read = () => ids(messages.filterByDiscussion('chat'))
  expect(read()).toBe('1')
  messages.add({ _id: '2', discussionId: 'chat' }, { silent: true })
  expect(read()).toBe('1 2')
  messages.remove('1')
  messages.add([{ _id: '3', discussionId: 'chat' }])
  expect(read()).toBe('2 3')
  messages.get('2')?.set('deleted', true)
  messages.add({ _id: '4', discussionId: 'other' })
  expect(read()).toBe('3')
})

test('a chat is read page by page, newest first', () => {
  // Two a minute, which stand in the order of their ids.
  const createMessage = (_: unknown, index: number) => {
    const createdAt = new Date(Date.UTC(2024, 4, 1, 10, Math.floor(index / 2))).toISOString()
    return { _id: String(index), createdAt, type: 'USER' as const }
  }
  const messages = new DiscussionMessageCollection(Array.from({ length: 7 }, createMessage))
  const time = messages.get('4')?.get('createdAt')
  expect(ids(messages.paginate(3))).toBe('6 5 4')
  expect(ids(messages.paginate(3, time))).toBe('3 2 1')
  expect(ids(messages.paginate(3, time, true))).toBe('6 5 4')
  expect(ids(messages.orderByCreatedAt())).toBe('0 1 2 3 4 5 6')
  expect([messages.getPageCount(3), new DiscussionMessageCollection().getPageCount(3)]).toEqual([
    3, 0,
  ])
})

test.each([
  ['America/Los_Angeles', 'b c', false],
  ['UTC', 'b', true],
  ['Asia/Tokyo', 'a b', false],
])('in %s a day is that of the user', (zone, onSecond, isSameDay) => {
  setTimeZone(zone)
  const messages = new DiscussionMessageCollection([
    { _id: 'a', createdAt: '2024-05-01T20:00:00.000Z', type: 'NOTICE' },
    { _id: 'b', createdAt: '2024-05-02T12:00:00.000Z' },
    { _id: 'c', createdAt: '2024-05-03T02:00:00.000Z' },
    { _id: 'd', createdAt: '2024-05-03T16:00:00.000Z' },
  ])
  expect(ids(messages.filterByDate('2024-05-02'))).toBe(onSecond)
  const [, , c, d] = messages.models as DiscussionMessageModel[]
  expect(c && d && messages.isOnSameDay(c, d)).toBe(isSameDay)
  expect(ids(messages.filterByNotNotices().filterByCreatedOnOrBefore(new Date('2024-05-03')))).toBe(
    'b',
  )
})
