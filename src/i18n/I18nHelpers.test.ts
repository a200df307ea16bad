import { dayjs } from './dayjs'
import {
  entityXml,
  formatDate,
  getDiscussionEntityXml,
  getDiscussionName,
  getLanguage,
  getLocales,
  getMonthNames,
} from './I18nHelpers'
import { i18n } from './i18n'

test('every language is offered in its place, and English stands in for others', () => {
  expect(getLocales()).toEqual(['en', 'cy', 'fr', 'ja', 'ko', 'zh_CN', 'pt_BR', 'it'])
  expect(getLanguage('ko').label).toBe('한국어')
  expect(getLanguage('zh').locale).toBe('en')
  expect(getLanguage(null).locale).toBe('en')
})

test.each([
  ['en', '3 Jun 09:05', '3rd Jun 2024', 'Monday 3rd June', '09:05', '09:05 am'],
  ['cy', '3 Meh 09:05', '3ydd Meh 2024', 'Dydd Llun 3ydd Mehefin', '09:05', '09:05 am'],
  ['it', '3 giu 09:05', '3 giu 2024', 'lunedì 3 giugno', '09:05', '09:05 am'],
  ['ja', '6月3日 09:05', '2024年6月3日', '6月3日(月)', '09:05', '09:05'],
  ['ko', '6월 3일 오전 9:05', '2024년 6월 3일', '6월 3일 월요일', '오전 9:05', '오전 9:05'],
  ['zh_CN', '6月3日 09:05', '2024年6月3日', '6月3日周一', '09:05', '09:05 上午'],
])('dates in %s', async (language, ...texts) => {
  const madeBefore = dayjs(new Date(2024, 5, 3, 9, 5))
  await i18n.changeLanguage(language)
  const patterns = ['D MMM HH:mm', 'Do MMM YYYY', 'dddd Do MMMM', 'HH:mm', 'hh:mm a']
  expect(patterns.map((pattern) => formatDate(madeBefore, pattern))).toEqual(texts)
})

test('months are named, or numbered', async () => {
  await i18n.changeLanguage('fr')
  expect(getMonthNames().slice(0, 2)).toEqual(['janvier', 'février'])
  await i18n.changeLanguage('zh_CN')
  expect(getMonthNames()[11]).toBe('12月')
})

test('chats are named after their board, their members or themselves', async () => {
  await i18n.changeLanguage('en')
  const nameOf = (data?: Parameters<typeof getDiscussionName>[0]) => getDiscussionName(data, i18n.t)
  const group = (...memberNames: string[]) => nameOf({ discussionType: 'MULTI_USER', memberNames })

  expect(nameOf({ discussionName: 'Lunch', discussionType: 'PAPER', paperName: 'Map' })).toBe(
    'Lunch',
  )
  expect(nameOf({ discussionType: 'PAPER', paperName: 'Map' })).toBe('Map')
  expect(nameOf({ discussionType: 'ONE_TO_ONE', memberName: 'Ann' })).toBe('Ann')
  expect(nameOf({ discussionType: 'ONE_TO_ONE' })).toBe('yourself')
  expect(nameOf()).toBe('')
  expect(group()).toBe('')
  expect(group('Ann')).toBe('Ann')
  expect(group('Ann', 'Ben')).toBe('Ann and Ben')
  expect(group('Ann', 'Ben', 'Cy')).toBe('Ann, Ben and Cy')
  expect(group('Ann', 'Ben', 'Cy', 'Di')).toBe('Ann, Ben and 2 others')
})

test('entities are named in markup that their names and ids can’t break', () => {
  expect(entityXml({ text: `<Tom's> & "co" \``, type: 'PAPER_ITEM', id: 'i1' })).toBe(
    '<entity type="PAPER_ITEM" id="i1" dynamiccontenttype="PAPER_ITEM_TEXT">' +
      '&lt;Tom&#x27;s&gt; &amp; &quot;co&quot; &#x60;</entity>',
  )
  expect(entityXml({ text: 'Old', type: 'TASK', id: 't1', dynamicContent: false })).toBe(
    '<entity type="TASK" id="t1">Old</entity>',
  )
  expect(entityXml({ text: null, type: 'USER', id: undefined })).toBe(
    '<entity type="USER" id=""></entity>',
  )
  expect(entityXml({ text: 'A', type: 'PROJECT_BOARD', id: '"><x y="' })).toBe(
    '<entity type="PROJECT_BOARD" id="&quot;&gt;&lt;x y=&quot;">A</entity>',
  )
})

test('a chat’s element leads to the board or map that it belongs to', () => {
  const data = { discussionType: 'PAPER', parentId: 'p1', discussionId: 'd1' }
  const write = (discussionType: string) =>
    getDiscussionEntityXml({ discussionName: 'A', data: { ...data, discussionType } })
  expect(write('PAPER')).toContain('type="PAPER" id="p1" dynamiccontenttype="PAPER_NAME"')
  expect(write('PROJECT_BOARD')).toContain('<entity type="PROJECT_BOARD" id="p1">')
  expect(write('MULTI_USER')).toContain('type="DISCUSSION" id="d1"')
})
