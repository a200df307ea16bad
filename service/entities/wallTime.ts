/** A day in milliseconds. */
export const DAY = 86_400_000

const formats = new Map<string | undefined, Intl.DateTimeFormat>()

function getFormat(zone: string | null | undefined): Intl.DateTimeFormat {
  const name = zone || undefined
  let format = formats.get(name)
  if (!format) {
    format = createFormat(name) ?? getFormat(undefined)
    formats.set(name, format)
  }
  return format
}

/** None for a zone that nobody knows. */
function createFormat(timeZone: string | undefined): Intl.DateTimeFormat | null {
  const number = 'numeric'
  const date = { year: number, month: number, day: number } as const
  const time = { hour: number, minute: number, second: number, hourCycle: 'h23' } as const
  try {
    return new Intl.DateTimeFormat('en', { ...date, ...time, timeZone })
  } catch {
    return null
  }
}

/** What the clock on a wall there shows, counted like UTC. Without a zone it is the service's own. */
export function toWallTime(time: number, zone?: string | null): number {
  const parts = getFormat(zone).formatToParts(time)
  const read = (type: string) => Number(parts.find((part) => part.type === type)?.value)
  const day = [read('year'), read('month') - 1, read('day')] as const
  const wall = Date.UTC(...day, read('hour'), read('minute'), read('second'))
  return wall + (((time % 1000) + 1000) % 1000)
}

/**
 * When a clock there shows that, as devices reckon it: the first time where it shows it twice. Where the
 * clock is put forward over it, that is as much later, so never on the day before.
 */
export function fromWallTime(wall: number, zone?: string | null): number {
  const assume = (time: number) => wall - (toWallTime(time, zone) - time)
  const [before, after] = [assume(wall - DAY), assume(wall + DAY)]
  return toWallTime(before, zone) !== wall && toWallTime(after, zone) === wall ? after : before
}

export const startOfDay = (wall: number): number => Math.floor(wall / DAY) * DAY
