import type { EntityRecord } from '../../entities/records'
import { checkTextLength } from './textLength'

const MOST = 1_000_000
const text = (length: number) => 'x'.repeat(length)
const comment = (length: number) => ({ text: text(length) })
const held = [comment(MOST - 100), comment(MOST - 99), comment(2 * MOST)]

test.each<[string, isTaken: boolean, before: object | null, after: object]>([
  ['a text with quotes, as long as any', true, null, { notes: '"'.repeat(MOST) }],
  ['a longer one', false, null, { notes: text(MOST + 1) }],
  [
    'an earlier one that was longer, made shorter',
    true,
    { notes: text(MOST + 9) },
    { notes: text(MOST + 1) },
  ],
  ['a comment beside many', true, { comments: held }, { comments: [...held, comment(9)] }],
  ['a longer one beside them', false, { comments: held }, { comments: [...held, comment(MOST)] }],
])('%s: taken %p', (_, isTaken, before, after) => {
  const check = () => checkTextLength(before as EntityRecord | null, after as EntityRecord)
  if (isTaken) check()
  else expect(check).toThrow()
})
