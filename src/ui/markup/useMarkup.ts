import { useMemo, useSyncExternalStore } from 'react'
import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import { useTranslation } from '../../i18n/useTranslation'
import { useEntityManager } from '../base/useEntityManager'
import { getHTMLFromBriskoXML } from './getHTMLFromBriskoXML'

/** Makes a text ready to be drawn, and calls back once all names in it are known. */
type Prepare = (
  t: Translate,
  text: string,
  entityManager: EntityManager,
  callback: (html: string) => void,
) => void

/**
 * Entity markup with the names that things have now, as `htmlToNativeText` draws it. Empty until all
 * names are known. It is built once: later changes of names don't touch it.
 */
export function useMarkup(markup: string, prepare: Prepare = getHTMLFromBriskoXML): string {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { subscribe, getHtml } = useMemo(() => {
    let html = ''
    let redraw: (() => void) | null = null
    // As a rule the device holds all that is named, and the text is there at once.
    prepare(t, markup, entityManager, (result) => {
      html = result
      redraw?.()
    })
    return {
      getHtml: () => html,
      subscribe(onReady: () => void) {
        redraw = onReady
        return () => {
          redraw = null
        }
      },
    }
  }, [markup, prepare, t, entityManager])
  return useSyncExternalStore(subscribe, getHtml)
}
