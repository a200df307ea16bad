import { settleWheel } from './turningWheel'
import { type WheelEntries, WheelTurns } from './WheelTurns'
import { countTurns, followPull, getSpeed, glideFrom, type Pull } from './wheelMath'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const DAYS = Array.from({ length: 31 }, (_, index) => String(index + 1))
const STEPS = ['00', '15', '30', '45']

function turnWheel(given: Partial<WheelEntries>) {
  const onPick = jest.fn()
  const turnTo = jest.fn()
  const entries = { items: DAYS, selected: 30, onPick, ...given }
  const turns = new WheelTurns(entries, { turnTo, redraw: () => turns.follow() })
  return { entries, turns, onPick, turnTo }
}

test('keys in a row pick only the last entry, and none past the end', () => {
  const { turns, onPick } = turnWheel({ selected: 27 })
  for (let press = 0; press < 9; press += 1) {
    turns.turnBy(1)
    jest.advanceTimersByTime(100)
  }
  expect(onPick).not.toHaveBeenCalled()
  jest.runAllTimers()
  expect(onPick.mock.calls).toEqual([[30]])
})

test('an endless wheel goes on from its end to its start', () => {
  const { turns, onPick, turnTo } = turnWheel({ items: STEPS, selected: 3, isCyclic: true })
  turns.turnBy(1)
  turns.turnToEntry(1)
  expect(turnTo.mock.calls.map(([{ place }]) => place)).toEqual([4, 5])
  jest.runAllTimers()
  expect(onPick.mock.calls).toEqual([[1]])
})

test('another list is put around what is in the middle', () => {
  const { entries, turns, turnTo, onPick } = turnWheel({})
  turns.update({ ...entries, items: DAYS.slice(9, 30), selected: 20 })
  turns.follow()
  expect(turnTo).not.toHaveBeenCalled()
  turns.turnBy(-1)
  jest.runAllTimers()
  expect(onPick.mock.calls).toEqual([[19]])
})

test('the wheel returns when its owner keeps the old entry', () => {
  const { turns, turnTo } = turnWheel({})
  turns.turnBy(-5)
  jest.runAllTimers()
  expect(turnTo).toHaveBeenLastCalledWith(expect.objectContaining({ place: 30 }))
})

test('a touch that turns nothing picks nothing', () => {
  const { turns, onPick } = turnWheel({ selected: 4 })
  turns.hold()
  turns.land({ place: 4, duration: 250 })
  jest.runAllTimers()
  expect(onPick).not.toHaveBeenCalled()
})

test('a turning wheel reports at once when another is touched or a button wants to know', () => {
  const months = turnWheel({})
  const years = turnWheel({})
  months.turns.hold()
  months.turns.land({ place: 12, duration: 900 })
  years.turns.hold()
  expect(months.onPick.mock.calls).toEqual([[12]])
  years.turns.land({ place: 5, duration: 900 })
  settleWheel()
  jest.runAllTimers()
  expect(years.onPick.mock.calls).toEqual([[5]])
  expect(months.onPick).toHaveBeenCalledTimes(1)
})

test('a thrown wheel glides on, but not past its ends', () => {
  const ends = { first: 0, last: 30 }
  expect(glideFrom(10.4, 0, ends)).toEqual({ place: 10, duration: 200 })
  expect(glideFrom(10.4, 40, ends)).toEqual({ place: 22, duration: 900 })
  expect(glideFrom(10.4, -90, ends).place).toBe(0)
  expect(glideFrom(10.4, -90, null).place).toBe(-17)
})

test('a finger throws the wheel with its last speed, unless it rests before it lets go', () => {
  const moves = [0, 0, 0, 1, 2, 3].map((position, index) => ({ position, at: index * 40 }))
  const pull = moves.reduce<Pull>((last, { position, at }) => followPull(last, position, at), [])
  expect(getSpeed(pull, 210)).toBe(25)
  expect(getSpeed(pull, 400)).toBe(0)
  expect(getSpeed([], 0)).toBe(0)
})

test('a notch of a mouse turns one entry, a touchpad one for each stretch', () => {
  expect(countTurns(120, 10)).toEqual({ turns: 1, left: 0 })
  expect(countTurns(-53, 0)).toEqual({ turns: -1, left: 0 })
  expect(countTurns(300, 0).turns).toBe(3)
  expect(countTurns(20, 0)).toEqual({ turns: 0, left: 20 })
  expect(countTurns(20, 20)).toEqual({ turns: 1, left: 10 })
})
