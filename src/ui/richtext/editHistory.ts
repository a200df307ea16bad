/** Edits without a longer pause are taken back as one step, but never much at once. */
const PAUSE = 1000
const LONGEST_STEP = 5000
const MOST_STEPS = 100

/** What an edited text was before, for fields whose platform can't take back changes of styles. */
export class EditHistory<State> {
  private past: State[] = []
  private future: State[] = []
  private step: { start: number; end: number } | null = null

  /** Called before each change. */
  save(state: State): void {
    const now = Date.now()
    const { step } = this
    const isSameStep = step && now - step.end < PAUSE && now - step.start < LONGEST_STEP
    this.step = { start: isSameStep ? step.start : now, end: now }
    this.future = []
    if (!isSameStep) this.past = [...this.past, state].slice(-MOST_STEPS)
  }

  /** Before a change that is taken back by itself. */
  saveStep(state: State): void {
    this.endStep()
    this.save(state)
    this.endStep()
  }

  /** What comes next is a step of its own. */
  endStep(): void {
    this.step = null
  }

  /** The state to go back to. */
  undo(current: State): State | undefined {
    const state = this.past.pop()
    if (state) this.future.push(current)
    this.endStep()
    return state
  }

  redo(current: State): State | undefined {
    const state = this.future.pop()
    if (state) this.past.push(current)
    this.endStep()
    return state
  }
}
