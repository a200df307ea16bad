import { told } from '../platform/util/index.node'
import { dayjs } from './dayjs'
import { i18n } from './i18n'
import type { TextKey } from './tables'

const translateIn = async (language: string) => {
  await i18n.changeLanguage(language)
  return i18n.t
}

test.each([
  ['en', '0 tasks', 'a task', '2 tasks', '5 tasks'],
  ['fr', '0 tâche', '1 tâche', '2 tâches', '5 tâches'],
  ['pt_BR', '0 tarefa', '1 tarefa', '2 tarefas', '5 tarefas'],
  ['it', '0 attività', 'un’attività', '2 attività', '5 attività'],
  ['zh_CN', '0 个任务', '1 个任务', '2 个任务', '5 个任务'],
  ['de', '0 task', '1 task', '2 task', '5 task'],
])('counts in %s', async (language, ...texts) => {
  const t = await translateIn(language)
  expect([0, 1, 2, 5].map((count) => t('{{count}} task', { count }))).toEqual(texts)
})

test('Welsh has six forms, Japanese one for a single thing', async () => {
  const welsh = await translateIn('cy')
  const years = [0, 1, 2, 3, 4, 5, 6, 7].map((count) => welsh('{{count}} year', { count }))
  expect(years.join()).toBe(
    '0 o flynyddoedd,1 flwyddyn,2 flynedd,3 blynedd,4 o flynyddoedd,5 o flynyddoedd,6 blynedd,7 o flynyddoedd',
  )
  const japanese = await translateIn('ja')
  const repeats = (count?: number) => japanese('(Repeats every {{count}} days)', { count })
  expect([1, 0, 2].map(repeats)).toEqual([
    '（毎日繰り返し）',
    '（0日ごとに繰り返し）',
    '（2日ごとに繰り返し）',
  ])
  expect(repeats()).toBe('(Repeats every  days)')
})

test('no line ends within a word of two short parts', async () => {
  expect((await translateIn('pt_BR'))('Email Address')).toBe('Endereço de e\u2011mail')
  expect((await translateIn('cy'))('Children')).toBe('Is\u2011ganghennau')
})

test('a text without a row reads as its key, whatever characters it has', async () => {
  const t = await translateIn('fr')
  const read = (key: string) => t(key as TextKey)
  expect(read('Nothing here: yet. Or…\nso')).toBe('Nothing here: yet. Or…\nso')
  expect(read('')).toBe('')
  expect(read('constructor')).toBe('constructor')
})

test.each([
  ['en', '2.5'],
  ['fr', '2,5'],
])('fractions are written as in %s', async (language, size) => {
  const t = await translateIn(language)
  expect(t('File too large, maximum is {{size}}MB', { size: 2.5 })).toContain(size)
})

test('values go in as they are, and are not read again', async () => {
  const t = await translateIn('en')
  const nameOne = '<b>{{nameTwo}}</b> $& &amp;'
  expect(t('{{nameOne}} and {{nameTwo}}', { nameOne, nameTwo: 'Ben' })).toBe(`${nameOne} and Ben`)
})

test('a change of language reaches dates, the platform and listeners before it completes', async () => {
  await i18n.changeLanguage('en')
  const { t } = i18n
  const heard = jest.fn(() => i18n.t('Today'))
  i18n.on('languageChanged', heard)
  await i18n.changeLanguage('pt_BR')
  i18n.off('languageChanged', heard)

  expect(heard).toHaveBeenCalledWith('pt_BR')
  expect(heard).toHaveReturnedWith('Hoje')
  expect(told.language).toBe('pt_BR')
  expect(dayjs.locale()).toBe('pt-br')
  expect(t('Today')).toBe('Hoje')
  expect(i18n.t).not.toBe(t)
})

test.each([
  ['fr_CA', 'fr', 'fr', 'Aujourd’hui'],
  ['zh-Hans-CN', 'zh', 'en', 'Today'],
  [null, 'en', 'en', 'Today'],
])('a device set to %s starts in "%s"', (reported, language, dateLocale, today) => {
  jest.isolateModules(() => {
    require('../platform/locale').setDeviceLocale(reported)
    const { i18n } = require('./i18n')
    expect(i18n.language).toBe(language)
    expect(i18n.t('Today')).toBe(today)
    expect(require('./dayjs').dayjs.locale()).toBe(dateLocale)
  })
})

test('of languages whose texts are on their way, the one asked for last is shown', async () => {
  const fetched: { come: () => void; fail: (error: Error) => void }[] = []
  const fetchTable = (language: string) =>
    language === 'en'
      ? undefined
      : new Promise<void>((come, fail) => void fetched.push({ come, fail }))
  jest.doMock('./textTables', () => ({ fetchTable, getTable: () => new Map() }))
  await jest.isolateModulesAsync(async () => {
    const { i18n } = require('./i18n')
    const french = i18n.changeLanguage('fr')
    await i18n.changeLanguage('en')
    fetched[0]?.come()
    await french
    expect(i18n.language).toBe('en')

    const failing = i18n.changeLanguage('it')
    fetched[1]?.fail(new Error('offline'))
    await failing
    expect(i18n.language).toBe('en')
    i18n.tryAgain()
    fetched[2]?.come()
    await i18n.changeLanguage('it')
    expect(i18n.language).toBe('it')
  })
  jest.dontMock('./textTables')
})
