/** A first-in first-out list. Taking an item costs the same however many wait. */
export class Fifo<T> {
  private items: T[] = []
  private head = 0

  get length(): number {
    return this.items.length - this.head
  }

  push(item: T): void {
    this.items.push(item)
  }

  peek(): T | null {
    return this.items[this.head] ?? null
  }

  shift(): T | null {
    const item = this.peek()
    if (item === null) return null
    this.head += 1
    // Taken items are let go once they are the larger part, so each is moved at most once.
    if (this.head * 2 > this.items.length) {
      this.items = this.items.slice(this.head)
      this.head = 0
    }
    return item
  }

  clear(): void {
    this.items = []
    this.head = 0
  }

  toArray(): T[] {
    return this.items.slice(this.head)
  }
}
