import dayjs from 'dayjs'
import 'dayjs/locale/fr'
import 'dayjs/locale/ja'
import 'dayjs/locale/ko'
import 'dayjs/locale/zh-cn'
import cy from 'dayjs/locale/cy'
import it from 'dayjs/locale/it'
import ptBr from 'dayjs/locale/pt-br'
import advancedFormat from 'dayjs/plugin/advancedFormat'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import isoWeek from 'dayjs/plugin/isoWeek'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import utc from 'dayjs/plugin/utc'

dayjs.extend(utc)
dayjs.extend(customParseFormat)
dayjs.extend(isoWeek)
dayjs.extend(advancedFormat)
dayjs.extend(localizedFormat)

const ENDINGS = 'af il ydd ydd ed ed fed fed fed fed eg fed eg eg fed eg eg fed eg fed'.split(' ')

/** The library's Welsh has plain numbers. Brackets keep the letters from being read as a pattern. */
const welshOrdinal = (day: number) => `[${day}${ENDINGS[day - 1] ?? 'ain'}]`

dayjs.locale({ ...cy, ordinal: welshOrdinal }, undefined, true)

/** Italian and Portuguese don't number the days: "5 mag", not "5º mag". */
const plainDay = (day: number) => `${day}`

dayjs.locale({ ...it, ordinal: plainDay }, undefined, true)
dayjs.locale({ ...ptBr, ordinal: plainDay }, undefined, true)

/** A point in time that is read either in local time or, as all-day dates are, in UTC. */
export type DateTime = dayjs.Dayjs

/** The date library with the plugins and languages of this app. Import it from here only. */
export { dayjs }
