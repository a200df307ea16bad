import { useMemo, useSyncExternalStore } from 'react'
import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import { useTranslation } from '../../i18n/useTranslation'
import type { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'
import { useEntityManager } from '../base/useEntityManager'
import { getHTMLFromBriskoXML } from '../markup/getHTMLFromBriskoXML'

/**
 * What the entry tells, with the names that things have now, as `htmlToNativeText` draws it. Empty until
 * all names are known. It is built once: later changes of names don't touch it.
 */
export function useFeedSentence(taskFeedItem: TaskFeedItemModel): string {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { subscribe, getHtml } = useMemo(
    () => buildSentence(taskFeedItem, t, entityManager),
    [taskFeedItem, t, entityManager],
  )
  return useSyncExternalStore(subscribe, getHtml)
}

/** As a rule the device holds all that is named, and the sentence is there at once. */
function buildSentence(item: TaskFeedItemModel, t: Translate, entityManager: EntityManager) {
  let html = ''
  let redraw: (() => void) | null = null
  getHTMLFromBriskoXML(t, item.getText(t) ?? '', entityManager, (result) => {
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
}
