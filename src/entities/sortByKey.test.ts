import { sortByKey } from './sortByKey'

/** Few different characters, so that many texts begin alike or are equal; some sort after ASCII. */
const makeText = (seed: number): string => {
  let text = ''
  for (let rest = seed; rest > 0; rest = Math.floor(rest / 5)) text += 'abÀ日z'[rest % 5]
  return text
}

test('texts come in plain character order, equal ones as they were given', () => {
  const items = Array.from({ length: 2000 }, (_, index) => ({
    index,
    key: index % 50 === 0 ? null : `2024-05-${makeText((index * 7919) % 700)}`,
  }))
  const sorted = sortByKey(items, ({ key }) => key)
  const isInOrder = sorted.every((item, place) => {
    const next = sorted[place + 1]
    if (!next || item.key === next.key) return !next || item.index < next.index
    return item.key !== null && (next.key === null || item.key < next.key)
  })
  expect(isInOrder).toBe(true)
  expect(new Set(sorted).size).toBe(items.length)
})
