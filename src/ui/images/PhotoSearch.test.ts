import type { Done } from '../../api/types'
import { PhotoSearch, type PhotoSearchState } from './PhotoSearch'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const photo = (id: string) => ({ id, urls: { regular: `${id}.jpg` }, user: { links: {} } })

/** A service whose answers wait until they are asked for. */
function startSearch() {
  const asked: { term: string; page: number; done: Done; isAborted: boolean }[] = []
  const unsplashSearch = (body: { searchTerm: string; page: number }, done: Done) => {
    const request = { term: body.searchTerm, page: body.page, done, isAborted: false }
    asked.push(request)
    const abort = () => {
      request.isAborted = true
      done({ status: 0, body: null })
    }
    return { abort }
  }
  const seen: PhotoSearchState[] = []
  const search = new PhotoSearch(
    () => ({ unsplashSearch }),
    (state) => seen.push(state),
  )
  const answer = (ids: string[], total_pages: number) =>
    asked.at(-1)?.done({
      status: 200,
      body: { results: ids.map(photo), total: total_pages * 10, total_pages },
    })
  return { search, asked, answer, getState: () => seen.at(-1) as PhotoSearchState }
}

test('a burst of keys sends one search, and a new letter drops the answer to the last one', () => {
  const { search, asked, answer, getState } = startSearch()
  for (const term of ['s', 'se', 'sea']) {
    search.changeTerm(term)
    jest.advanceTimersByTime(100)
  }
  jest.advanceTimersByTime(200)
  expect(asked).toMatchObject([{ term: 'sea', page: 1 }])

  search.changeTerm('seal')
  expect(asked[0]?.isAborted).toBe(true)
  jest.advanceTimersByTime(300)
  asked[0]?.done({ status: 200, body: { results: [photo('late')], total: 1, total_pages: 1 } })
  answer(['a'], 1)
  expect(getState()).toMatchObject({ results: [{ id: 'a' }], searching: false, totalResults: 10 })
})

test('each page is fetched once, however often the end of the list comes near', () => {
  const { search, asked, answer, getState } = startSearch()
  const reachEnd = () => {
    search.loadMore()
    jest.advanceTimersByTime(200)
    search.loadMore()
    jest.advanceTimersByTime(300)
    search.loadMore()
  }
  search.changeTerm('sea')
  jest.advanceTimersByTime(300)
  answer(['a'], 3)
  reachEnd()
  answer(['b'], 3)
  reachEnd()
  // A page that didn't come is asked for again.
  asked.at(-1)?.done({ status: 0, body: null })
  expect(getState()).toMatchObject({ page: 2, searching: true })
  reachEnd()
  answer(['c'], 3)
  reachEnd()
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 3, 3])
  expect(getState().results.map(({ id }) => id)).toEqual(['a', 'b', 'c'])
})

test('closing forgets the search under way and the one still to come', () => {
  const { search, asked, getState } = startSearch()
  search.changeTerm('s')
  search.reset()
  jest.advanceTimersByTime(1000)
  expect(asked).toEqual([])
  expect(getState()).toMatchObject({ searchTerm: '', results: [], searching: false })
})
