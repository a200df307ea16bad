import { passTurn } from './passTurn'
import { runBeforeNext, shareTurn } from './shareTurn'

test('small pieces of work share turns, and leave room for others between them', async () => {
  let now = 0
  jest.spyOn(Date, 'now').mockImplementation(() => now)
  let done = 0
  const work = () => {
    // In milliseconds.
    now += 3
    done += 1
    if (done < 8) shareTurn(work)
  }
  shareTurn(work)
  const counts = [done]
  for (let turn = 0; turn < 3; turn += 1) {
    await passTurn()
    counts.push(done)
  }
  expect(counts).toEqual([0, 3, 6, 8])
})

test('what a piece of work leaves for later is done before the next one', async () => {
  jest.spyOn(Date, 'now').mockReturnValue(1000)
  const order: string[] = []
  shareTurn(() => {
    runBeforeNext(() => order.push('left'))
    shareTurn(() => order.push('next'))
  })
  for (let turn = 0; turn < 3; turn += 1) await passTurn()
  expect(order).toEqual(['left', 'next'])
})
