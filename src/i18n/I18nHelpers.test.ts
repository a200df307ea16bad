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

const short = ['D MMM', 'D MMM YYYY HH:mm', 'Do MMM', 'ddd Do', 'HH:mm']
const long = ['dddd Do MMMM', 'dddd Do MMMM YYYY', 'dddd, D MMMM YYYY', 'MMMM', 'MMMM, YYYY']

test.each([
  [
    'en',
    '1 May | 1 May 2026 09:05 | 1st May | Fri 1st | 09:05',
    'Friday 1st May | Friday 1st May 2026 | Friday, 1 May 2026 | May | May, 2026',
  ],
  [
    'cy',
    '1 Mai | 1 Mai 2026 09:05 | 1af Mai | Gwe 1af | 09:05',
    'Dydd Gwener 1af Mai | Dydd Gwener 1af Mai 2026 | Dydd Gwener, 1 Mai 2026 | Mai | Mai 2026',
  ],
  [
    'fr',
    '1er mai | 1er mai 2026 09:05 | 1er mai | ven. 1er | 09:05',
    'vendredi 1er mai | vendredi 1er mai 2026 | vendredi 1er mai 2026 | mai | mai 2026',
  ],
  [
    'ja',
    '5月1日 | 2026年5月1日 09:05 | 5月1日 | 金 1日 | 09:05',
    '5月1日(金) | 2026年5月1日(金) | 2026年5月1日(金曜日) | 5月 | 2026年5月',
  ],
  [
    'ko',
    '5월 1일 | 2026년 5월 1일 오전 9:05 | 5월 1일 | 금 1일 | 오전 9:05',
    '5월 1일 금요일 | 2026년 5월 1일 금요일 | 2026년 5월 1일 금요일 | 5월 | 2026년 5월',
  ],
  [
    'zh_CN',
    '5月1日 | 2026年5月1日 09:05 | 5月1日 | 周五 1日 | 09:05',
    '5月1日周五 | 2026年5月1日周五 | 2026年5月1日周五 | 五月 | 2026年5月',
  ],
  [
    'pt_BR',
    '1 mai | 1 mai 2026 09:05 | 1 mai | sex 1 | 09:05',
    'sexta-feira, 1 de maio | sexta-feira, 1 de maio de 2026 | sexta-feira, 1 de maio de 2026 | maio | maio de 2026',
  ],
  [
    'it',
    '1 mag | 1 mag 2026 09:05 | 1 mag | ven 1 | 09:05',
    'venerdì 1 maggio | venerdì 1 maggio 2026 | venerdì 1 maggio 2026 | maggio | maggio 2026',
  ],
])('dates in %s', async (language, shortTexts, longTexts) => {
  const madeBefore = dayjs(new Date(2026, 4, 1, 9, 5))
  await i18n.changeLanguage(language)
  const write = (patterns: string[]) =>
    patterns.map((pattern) => formatDate(madeBefore, pattern)).join(' | ')
  expect([write(short), write(long)]).toEqual([shortTexts, longTexts])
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
