import { createContext, type ReactElement } from 'react'
import type { SharedValue } from 'react-native-reanimated'
import { Events } from '../../basics/events'
import type { Point } from '../../models/attributeTypes'
import type { PanMove, PanResponderConfig } from './PanResponders'

export interface ListEvents {
  /** A row was lifted: what follows the finger, and the window place of its upper left corner. */
  'draggable:start': { draggable: ReactElement | null; x?: number; y?: number; width?: number }
  'draggable:move': { event?: PanMove; x: number; y: number }
  /** The row has gone, and the copy with it. The touch stays held until `draggable:end`. */
  'draggable:gone': undefined
  'draggable:end': undefined
  /** How far the columns are scrolled sideways. */
  'columns:scroll': { x: number }
}

type Name = keyof ListEvents
type ListHandler<Event extends Name> = (payload: ListEvents[Event]) => void

/** What lists, tabs and the dragged copy tell each other. Handlers run before `emit` returns. */
interface ListEventEmitter {
  addListener<Event extends Name>(name: Event, handler: ListHandler<Event>): void
  removeListener<Event extends Name>(name: Event, handler: ListHandler<Event>): void
  emit<Event extends Name>(
    name: Event,
    ...payload: ListEvents[Event] extends undefined ? [] : [ListEvents[Event]]
  ): void
}

export interface ListPanResponderValue {
  eventEmitter: ListEventEmitter
  /** Returns the id under which the responder stays registered until `cleanUpPanResponder`. */
  setPanResponderConfig(config: PanResponderConfig): number
  cleanUpPanResponder(id: number): void
  /** The way of the finger since the touch began. It lives on the animation thread. */
  travel?: SharedValue<Point>
  /** For a lifted row that goes before the touch ends: its copy no longer follows the finger. */
  letGo?(): void
}

export function createListEvents(): ListEventEmitter {
  const events = new Events()
  return {
    addListener: (name, handler) => events.on(name, handler),
    removeListener: (name, handler) => events.off(name, handler),
    emit: (name, ...payload) => events.trigger(name, ...payload),
  }
}

/** Null outside any `ListPanResponder`: then rows can't be dragged. */
export const ListPanResponderContext = createContext<ListPanResponderValue | null>(null)
