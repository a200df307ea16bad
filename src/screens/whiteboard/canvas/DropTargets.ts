import { Events } from '../../../basics/events'

/** The item that a dragged one would be dropped on ("change"). */
export class DropTargets extends Events {
  overId: string | null = null

  setOver(id: string | null): void {
    if (id === this.overId) return
    this.overId = id
    this.trigger('change')
  }
}
