import type { Api } from '../../api/Api'
import type { RequestHandle } from '../../api/types'
import { debounce } from '../../basics/timing'
import { type Photo, readPhotos } from './readPhotos'

export interface PhotoSearchState {
  searchTerm: string
  /** The last page that is there, or 1 before there is any. */
  page: number
  results: readonly Photo[]
  /** A search is under way, or has failed: the user sees that there is no answer yet. */
  searching: boolean
  totalResults: number
  totalPages: number
}

export const noSearch: PhotoSearchState = {
  searchTerm: '',
  page: 1,
  results: [],
  searching: false,
  totalResults: 0,
  totalPages: 0,
}

const TYPING_PAUSE = 300
const PER_PAGE = 10

/** Finds photos page by page. Only the latest request counts. */
export class PhotoSearch {
  private state = noSearch
  private request: RequestHandle | null = null
  private isScheduled = false
  private readonly schedule = debounce((page: number) => this.load(page), TYPING_PAUSE)

  constructor(
    private readonly getApi: () => Pick<Api, 'unsplashSearch'>,
    private readonly onChange: (state: PhotoSearchState) => void,
  ) {}

  changeTerm(searchTerm: string): void {
    this.abort()
    this.update({ ...noSearch, searchTerm, searching: true })
    this.loadSoon(1)
  }

  /** A list tells of its end more than once: further calls wait for the page under way. */
  loadMore(): void {
    const { searchTerm, page, totalPages } = this.state
    if (this.isScheduled || this.request || !searchTerm || page >= totalPages) return
    this.loadSoon(page + 1)
  }

  /** Forgets everything, also the search that is still to come. */
  reset(): void {
    this.abort()
    this.update(noSearch)
  }

  abort(): void {
    this.schedule.cancel()
    this.isScheduled = false
    this.request?.abort()
    this.request = null
  }

  private loadSoon(page: number): void {
    this.isScheduled = true
    this.schedule(page)
  }

  private load(page: number): void {
    this.abort()
    this.update({ searching: true })
    const { searchTerm } = this.state
    const request = this.getApi().unsplashSearch(
      { searchTerm, page, perPage: PER_PAGE },
      (response) => {
        // An aborted request answers too.
        if (this.request !== request) return
        this.request = null
        const found = readPhotos(response)
        if (!found) return
        const { results, total: totalResults, totalPages } = found
        const all = [...this.state.results, ...results]
        this.update({ results: all, totalResults, totalPages, page, searching: false })
      },
    )
    this.request = request
  }

  private update(changes: Partial<PhotoSearchState>): void {
    this.state = { ...this.state, ...changes }
    this.onChange(this.state)
  }
}
