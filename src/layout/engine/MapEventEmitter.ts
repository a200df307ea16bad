import { Events, type Handler } from '../../basics/events'

/** What happens to one mind map, for the screens that show it. */
export class MapEventEmitter {
  private readonly events = new Events()

  emit(name: string, ...args: unknown[]): void {
    this.events.trigger(name, ...args)
  }

  addListener(name: string, listener: Handler): void {
    this.events.on(name, listener)
  }

  removeListener(name: string, listener: Handler): void {
    this.events.off(name, listener)
  }
}
