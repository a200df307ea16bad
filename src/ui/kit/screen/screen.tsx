import { createContext, type ReactNode, useContext, useState } from 'react'
import { Events, type Handler } from '../../../basics/events'
import { carryIntoOverlays } from '../layers/carriedContexts'

/** What the views of one screen tell each other, such as "list:scrollToTop" with a list's key. */
interface ScreenEvents {
  addListener(name: string, handler: Handler): void
  removeListener(name: string, handler: Handler): void
  emit(name: string, ...args: unknown[]): void
}

function createScreenEvents(): ScreenEvents {
  const events = new Events()
  return {
    addListener: (name, handler) => events.on(name, handler),
    removeListener: (name, handler) => events.off(name, handler),
    emit: (name, ...args) => events.trigger(name, ...args),
  }
}

const ScreenContext = createContext<ScreenEvents>(createScreenEvents())
carryIntoOverlays(ScreenContext)

/** Stands around each screen, so that its views have events of their own. */
export function Screen({ children }: { children: ReactNode }) {
  const [events] = useState(createScreenEvents)
  return <ScreenContext value={events}>{children}</ScreenContext>
}

export function useScreenEvents(): ScreenEvents {
  return useContext(ScreenContext)
}
