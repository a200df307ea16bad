export type SortKey = number | string | null | undefined

const LAST = Number.POSITIVE_INFINITY

const PREFIX_LENGTH = 7

/** The key as a number. Texts come near their order by their first characters. */
function toNumber(key: SortKey): number {
  if (typeof key === 'number') return Number.isNaN(key) ? LAST : key
  if (typeof key !== 'string') return LAST
  let number = 0
  for (let index = 0; index < PREFIX_LENGTH; index += 1) {
    number = number * 128 + Math.min(key.charCodeAt(index) || 0, 127)
  }
  return number
}

/** Where the first of these numbers stands. */
function findFirst(sorted: Float64Array, number: number): number {
  let low = 0
  let high = sorted.length
  while (low < high) {
    const middle = (low + high) >> 1
    if ((sorted[middle] as number) < number) low = middle + 1
    else high = middle
  }
  return low
}

/** The places of the numbers in ascending order, equal ones as given. */
function orderNumbers(numbers: Float64Array): number[] {
  const sorted = numbers.slice().sort()
  const taken = new Uint32Array(numbers.length)
  const order = new Array<number>(numbers.length).fill(0)
  for (let index = 0; index < numbers.length; index += 1) {
    const first = findFirst(sorted, numbers[index] as number)
    order[first + (taken[first] as number)] = index
    taken[first] = (taken[first] as number) + 1
  }
  return order
}

const isMissing = (key: SortKey): boolean => key === null || key === undefined || Number.isNaN(key)

function compareKeys(a: SortKey, b: SortKey): number {
  if (isMissing(a) || isMissing(b)) return Number(isMissing(a)) - Number(isMissing(b))
  return (a as string) < (b as string) ? -1 : (a as string) > (b as string) ? 1 : 0
}

/**
 * The items by ascending key, those without one last; equal keys keep their order. Engines sort plain
 * numbers many times faster than they compare items, which counts when thousands of tasks are shown.
 */
export function sortByKey<Item>(items: readonly Item[], getKey: (item: Item) => SortKey): Item[] {
  const keys = items.map(getKey)
  const numbers = new Float64Array(keys.length)
  for (let index = 0; index < keys.length; index += 1) numbers[index] = toNumber(keys[index])
  const order = orderNumbers(numbers)
  if (keys.some((key) => typeof key === 'string')) {
    order.sort((a, b) => compareKeys(keys[a], keys[b]))
  }
  return order.map((index) => items[index] as Item)
}
