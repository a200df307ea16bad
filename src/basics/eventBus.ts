import type { BusEvents } from './eventCatalogue'
import { Events } from './events'

type BusHandler<Name extends keyof BusEvents> = (...payload: BusEvents[Name]) => unknown

type Bus = {
  on<Name extends keyof BusEvents>(name: Name, handler: BusHandler<Name>, context?: object): void
  once<Name extends keyof BusEvents>(name: Name, handler: BusHandler<Name>, context?: object): void
  off<Name extends keyof BusEvents>(name: Name, handler?: BusHandler<Name>, context?: object): void
  trigger<Name extends keyof BusEvents>(name: Name, ...payload: BusEvents[Name]): void
}

/** The process-wide bus on which parts that don't hold each other announce things. */
export const EventBus = new Events() as Events & Bus
