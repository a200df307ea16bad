import { type RefCallback, useCallback, useEffect, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  SectionList,
  type SectionListProps,
} from 'react-native'
import { useScreenEvents } from '../kit/screen/screen'

interface SmartSectionListProps<Item, Section> extends SectionListProps<Item, Section> {
  /** The key of the "list:" events that are meant for this list; those without a key always are. */
  eventKey?: string
  /** How much is drawn, in heights of the list, until the user scrolls: less lets it open sooner. */
  firstWindowSize?: number
  /** Keeps a paused list paused when the user scrolls. */
  noResumeOnScroll?: boolean
  ref?: RefCallback<SectionList<Item, Section>>
}

/** In heights of the list. Rows of ours are quick to draw, so that a few of them ahead are enough. */
const ROW_WINDOW = 7

const ACTIONS: Record<string, (list: RowList) => void> = {
  'list:scrollToTop': (list) => list.scrollToOffset({ offset: 0 }),
  'list:pause': pauseRows,
  'list:resume': resumeRows,
}

/** A list in sections that its screen can bring back to the top, and pause while it is covered. */
export function SmartSectionList<Item, Section>({
  eventKey,
  firstWindowSize = ROW_WINDOW,
  noResumeOnScroll = false,
  onScroll,
  ref,
  ...rest
}: SmartSectionListProps<Item, Section>) {
  const list = useRef<SectionList<Item, Section>>(null)
  const [hasScrolled, setHasScrolled] = useState(false)
  const act = useCallback((action: (list: RowList) => void) => {
    const rows = getRowList(list.current)
    if (rows) action(rows)
  }, [])
  useListEvents(eventKey, act)
  const attach = useCallback(
    (created: SectionList<Item, Section> | null) => {
      list.current = created
      ref?.(created)
    },
    [ref],
  )
  const scroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    onScroll?.(event)
    setHasScrolled(true)
    if (!noResumeOnScroll) act(resumeRows)
  }
  return (
    <SectionList<Item, Section>
      windowSize={hasScrolled ? ROW_WINDOW : firstWindowSize}
      {...rest}
      ref={attach}
      onScroll={scroll}
    />
  )
}

function useListEvents(
  eventKey: string | undefined,
  act: (action: (list: RowList) => void) => void,
): void {
  const events = useScreenEvents()
  useEffect(() => {
    const handlers = Object.entries(ACTIONS).map(([name, action]) => {
      const handler = (key?: string) => {
        if (!key || key === eventKey) act(action)
      }
      events.addListener(name, handler)
      return () => events.removeListener(name, handler)
    })
    return () => {
      for (const remove of handlers) remove()
    }
  }, [events, eventKey, act])
}

/** What lies under a list in sections. The toolkit has no public way to hold its rows back. */
interface RowList {
  scrollToOffset(options: { offset: number }): void
  _scheduleCellsToRenderUpdate(): void
}

interface Holder {
  _wrapperListRef?: { getListRef(): RowList | null } | null
}

function getRowList(list: object | null): RowList | null {
  return (list as Holder | null)?._wrapperListRef?.getListRef() ?? null
}

const holdBack = () => {}

/** From now on the list draws no further rows. */
function pauseRows(list: RowList): void {
  list._scheduleCellsToRenderUpdate = holdBack
}

/** Draws what was held back, if anything was. */
function resumeRows(list: RowList): void {
  if (list._scheduleCellsToRenderUpdate !== holdBack) return
  // The list's own step stands in its class.
  Reflect.deleteProperty(list, '_scheduleCellsToRenderUpdate')
  list._scheduleCellsToRenderUpdate()
}
