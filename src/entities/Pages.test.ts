import type { Done } from '../api/types'
import { EventBus } from '../basics/eventBus'
import type { EntityManager } from './EntityManager'
import { Pages } from './Pages'

/** Letters, whose pages the test hands out. A request that is given up is answered, too. */
class Letters extends Pages<number> {
  text = ''
  readonly starts: (number | null)[] = []
  readonly requests: Done[] = []

  protected ask(from: number | null, done: Done) {
    this.starts.push(from)
    this.requests.push(done)
    return { abort: () => done({ status: 0, body: null }) }
  }

  protected take(body: unknown) {
    const { text, next } = body as { text: string; next: number }
    this.text += text
    return { next, more: true, isEnough: text !== '' }
  }

  answer(text: string, next: number, request = this.requests.at(-1)): void {
    request?.({ status: 200, body: { text, next } })
  }

  fail(): void {
    this.requests.at(-1)?.({ status: 500, body: null })
  }
}

test.each<[string, (letters: Letters) => void, Partial<Letters>]>([
  [
    'an answer that comes too late counts for nothing',
    (letters) => {
      letters.fetch()
      letters.end()
      letters.fetch()
      letters.answer('late', 9, letters.requests[0])
    },
    { text: '', starts: [null, null], loading: true, hasFailed: false },
  ],
  [
    'a failure stays while the same page is asked for again',
    (letters) => {
      letters.fetch()
      letters.answer('a', 1)
      letters.fetch(5)
      letters.fail()
      EventBus.trigger('app:online')
      letters.retry()
    },
    { text: 'a', starts: [null, 5, 5], loading: true, hasFailed: true },
  ],
  [
    'a page that comes ends the failure, and nothing is left to ask for again',
    (letters) => {
      letters.fetch()
      letters.fail()
      letters.retry()
      letters.answer('a', 1)
      letters.retry()
    },
    { text: 'a', starts: [null, null], loading: false, hasFailed: false, more: true },
  ],
  [
    'pages without anything new lead on, until the same one would come again',
    (letters) => {
      letters.fetch()
      letters.answer('', 1)
      letters.answer('', 2)
      letters.answer('', 2)
    },
    { starts: [null, 1, 2], loading: false, more: false },
  ],
])('%s', (_, run, expected) => {
  const letters = new Letters({ reloads: 0 } as EntityManager)
  const leave = letters.listen()
  run(letters)
  expect(letters).toMatchObject(expected)
  leave()
  expect(letters.loading).toBe(false)
})
