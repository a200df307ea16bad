/** Typing without a longer pause is taken back as one step. */
const PAUSE = 1000
const MOST_STEPS = 100

export type EditKind = 'typing' | 'styling'

/** What an edited text was before, for fields whose platform can't take back changes of styles. */
export class EditHistory<State> {
  private past: State[] = []
  private future: State[] = []
  private last: { kind: EditKind; time: number } | null = null

  /** Called before each change. */
  save(state: State, kind: EditKind): void {
    const time = Date.now()
    const isSameStep =
      kind === 'typing' && this.last?.kind === 'typing' && time - this.last.time < PAUSE
    this.last = { kind, time }
    this.future = []
    if (!isSameStep) this.past = [...this.past, state].slice(-MOST_STEPS)
  }

  /** The state to go back to. */
  undo(current: State): State | undefined {
    const state = this.past.pop()
    if (state) this.future.push(current)
    this.last = null
    return state
  }

  redo(current: State): State | undefined {
    const state = this.future.pop()
    if (state) this.past.push(current)
    this.last = null
    return state
  }
}
