import { dayjs } from './dayjs'

const TWELVE_HOURS = /h{1,2}:mm ?a/

/** An English date pattern, with 24 hours where the language has no am and pm. */
export function inOwnClock(pattern: string): string {
  const { LT = 'h:mm A' } = dayjs.Ls[dayjs.locale()]?.formats ?? {}
  return LT.includes('A') ? pattern : pattern.replace(TWELVE_HOURS, 'HH:mm')
}
