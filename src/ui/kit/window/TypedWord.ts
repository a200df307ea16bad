/** Letters and digits that follow each other within this time are one word. */
const PAUSE = 1000

/** What somebody types to reach an entry of a list. */
export class TypedWord {
  private word = ''
  private typedAt = 0

  /** Gives the word so far, in lower case. */
  add({ key, timeStamp }: KeyboardEvent): string {
    const isNew = timeStamp - this.typedAt > PAUSE
    this.typedAt = timeStamp
    this.word = (isNew ? '' : this.word) + key.toLowerCase()
    return this.word
  }
}
