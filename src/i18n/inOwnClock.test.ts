import { dayjs } from './dayjs'
import { formatDate } from './I18nHelpers'
import { i18n } from './i18n'
import { inOwnClock } from './inOwnClock'

test.each([
  ['en', '3 Jun 2:05pm', '02:05 pm'],
  ['cy', '3 Meh 14:05', '14:05'],
  ['fr', '3 juin 14:05', '14:05'],
  ['it', '3 giu 14:05', '14:05'],
  ['pt_BR', '3 jun 14:05', '14:05'],
  ['ja', '6月3日 14:05', '14:05'],
  ['ko', '6월 3일 오후 2:05', '오후 2:05'],
  ['zh_CN', '6月3日 14:05', '14:05'],
])('afternoon in %s', async (language, ...texts) => {
  await i18n.changeLanguage(language)
  const time = dayjs(new Date(2024, 5, 3, 14, 5))
  const patterns = ['D MMM h:mma', 'hh:mm a']
  expect(patterns.map((pattern) => formatDate(time, inOwnClock(pattern)))).toEqual(texts)
})
