import { cutContent } from './cutContent'
import { createBlock, createContent } from './draftContent'
import { draftToRte } from './draftToRte'

const bold = (offset: number) => ({ offset, length: 1, style: 'BOLD' })

test.each([
  ['a long paragraph', createContent([createBlock('a'.repeat(100_000), [])])],
  ['many of them', createContent(Array.from({ length: 50_000 }, () => createBlock('a', [])))],
  [
    'many styles',
    createContent([
      createBlock(
        'a'.repeat(20_000),
        Array.from({ length: 10_000 }, (_, at) => bold(2 * at)),
      ),
    ]),
  ],
])('a canvas draws the beginning of %s', (_, content) => {
  const runs = draftToRte(cutContent(content))
  const length = runs.map(({ text }) => text).join('').length
  expect(length).toBeGreaterThan(2000)
  expect(length).toBeLessThanOrEqual(5000)
  expect(runs.length).toBeLessThanOrEqual(5000)
})

test('what an editor can write stays the same', () => {
  const content = createContent([createBlock('a'.repeat(1000), [bold(3)])])
  expect(cutContent(content)).toBe(content)
})
