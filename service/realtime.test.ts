import type { Clock } from './context'
import { Realtime } from './realtime'
import { Store } from './store/Store'

test('what a client had heard as the service ended counts for the next run only', () => {
  const store = new Store(null)
  store.put('HEARD', { _id: 'phone', since: '2026-12-01', number: 3 })
  const run = () => new Realtime(store, {} as Clock).getHeard('phone', '2026-12-02')
  expect([run(), run()]).toEqual([3, undefined])
})
