import { Events } from '../../../basics/events'

/** The one item of a whiteboard that is selected ("change"). */
export class WhiteboardSelection extends Events {
  id: string | null = null

  /** Selects it, or with `toggle` takes the selection away where it was selected. */
  select(id: string | null, toggle = true): void {
    const next = toggle && id === this.id ? null : id
    if (next === this.id) return
    this.id = next
    this.trigger('change')
  }
}
