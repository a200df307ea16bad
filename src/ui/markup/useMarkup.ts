import { useMemo, useSyncExternalStore } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import { getNow } from '../../models/dates/calendarDays'
import { cutText } from '../../text/lengths'
import { useClockValue } from '../base/useClockValue'
import { useEntityManager } from '../base/useEntityManager'
import { getHTMLFromBriskoXML } from './getHTMLFromBriskoXML'

/** A service that is silent for longer doesn't hide the text any more. */
const PATIENCE = 1000

/**
 * Entity markup with the names that things have now, as `htmlToNativeText` draws it. Empty until all
 * names are known, for a moment at most: then the stored ones stand in. Later changes of names don't
 * touch it, but its dates are those of today and here: "Tomorrow" has another name from midnight on.
 */
export function useMarkup(given: string, prepare = getHTMLFromBriskoXML): string {
  const markup = cutText(given)
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const hasDates = markup.includes('<userdate')
  const today = useClockValue(() => (hasDates ? getNow().startOf('day').valueOf() : null))
  // biome-ignore lint/correctness/useExhaustiveDependencies: days have names that depend on today
  const { subscribe, getHtml } = useMemo(() => {
    let html = ''
    let redraw: (() => void) | null = null
    const show = (result: string) => {
      html = result
      redraw?.()
    }
    const showStoredNames = () => {
      if (html) return
      const stored = markup.replaceAll(/ (?:dynamiccontenttype|ids)="[^"]*"/g, '')
      prepare(t, stored, entityManager, show)
    }
    // As a rule the device holds all that is named, and the text is there at once.
    prepare(t, markup, entityManager, show)
    return {
      getHtml: () => html,
      subscribe(onReady: () => void) {
        redraw = onReady
        const timer = html ? undefined : setTimeout(showStoredNames, PATIENCE)
        return () => {
          redraw = null
          clearTimeout(timer)
        }
      },
    }
  }, [markup, prepare, t, entityManager, today])
  return useSyncExternalStore(subscribe, getHtml)
}
