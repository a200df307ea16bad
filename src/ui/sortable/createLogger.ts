import { log } from '../../log'

interface CellEvent {
  component: string
  event: unknown
  index?: number | null
  itemId?: string | null
  sectionIndex?: number | null
}

/** Switch a channel on to see what the lists do, while the scripts run under a debugger. */
const CHANNELS = { layout: false, press: false, message: false, panResponder: false, scroll: false }

/** The debug log of the sortable lists. */
export function createLogger(tag: string) {
  const print = (channel: keyof typeof CHANNELS, text: string, ...values: unknown[]) => {
    if (CHANNELS[channel] && __DEV__) log(`[list2] ${tag}:${text}`, ...values)
  }
  const printCell = (channel: 'layout' | 'press', { component, event, ...cell }: CellEvent) => {
    const details = Object.entries({
      index: cell.index,
      itemId: cell.itemId,
      sectionIndex: cell.sectionIndex,
    })
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([name, value]) => ` (${name}=${value})`)
    print(channel, ` ${component} ${channel}${details.join('')}`, event)
  }
  return {
    logLayoutEvent: (event: CellEvent) => printCell('layout', event),
    logPressEvent: (event: CellEvent) => printCell('press', event),
    logMessage: (...values: unknown[]) => print('message', '', ...values),
    logPanResponderEvent: (details: {
      name: string
      event?: unknown
      gestureState?: unknown
      response?: unknown
    }) =>
      print(
        'panResponder',
        ` ${details.name}`,
        details.event,
        details.gestureState,
        details.response,
      ),
    logScrollEvent: ({ event }: { event: unknown }) => print('scroll', ' scroll', event),
  }
}
