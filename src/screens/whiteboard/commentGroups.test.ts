import { groupComments } from './commentGroups'

const comment = (_id: string, addedBy: string, ...time: [day: number, hour: number]) => ({
  _id,
  addedBy,
  addedAt: new Date(2024, 4, ...time).toISOString(),
  text: _id,
})

test('newest first; what one person says at one go is a group, which midnight ends', () => {
  const entries = groupComments([
    comment('ann', 'ann', 1, 9),
    comment('ann again', 'ann', 1, 23),
    comment('ann next day', 'ann', 2, 0),
    comment('bo', 'bo', 2, 1),
  ])
  expect(entries.map((e) => [e.key, e.isStartOfDay, e.isStartOfGroup])).toEqual([
    ['bo', false, true],
    ['ann next day', true, true],
    ['ann again', false, false],
    ['ann', true, true],
  ])
})
