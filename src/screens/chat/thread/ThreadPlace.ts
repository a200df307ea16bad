import { END_REACHED_THRESHOLD } from './threadListTypes'

/** In a browser: where the user is in a thread, and how that stays while its rows change. */
export class ThreadPlace {
  /** A thread opens there. */
  isAtEnd = true
  private height = 0
  private top = 0

  /** After each scroll, and when the sizes are others. */
  note({ scrollTop, scrollHeight, clientHeight }: Element): void {
    const isNear = scrollHeight - clientHeight - scrollTop <= END_REACHED_THRESHOLD
    // Only who scrolls up leaves it: a late scroll event may come when a keyboard has just risen.
    this.isAtEnd = isNear || (this.isAtEnd && scrollTop >= this.top)
    this.height = scrollHeight
    this.top = scrollTop
  }

  /** At the end, what comes is seen. */
  follow(area: Element): void {
    if (this.isAtEnd) area.scrollTop = area.scrollHeight
  }

  /**
   * After rows have come or gone above; `newest` was the last one before. Browsers that do it by
   * themselves forget to while somebody scrolls, and at the very top: so the place is
   * set and not moved, whether or not they did.
   */
  keep(area: Element, newest: Element | undefined): void {
    // A screen that is covered has no size.
    if (this.isAtEnd || !newest || !area.clientHeight) return
    const last = newest.parentElement?.lastElementChild ?? newest
    const below = last.getBoundingClientRect().bottom - newest.getBoundingClientRect().bottom
    area.scrollTop = this.top + area.scrollHeight - this.height - below
    this.note(area)
  }
}
