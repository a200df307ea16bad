import { useSyncExternalStore } from 'react'
import { openElsewhere } from '../app/openElsewhere'

function subscribe(onChange: () => void): () => void {
  openElsewhere.on('change', onChange)
  return () => {
    openElsewhere.off('change', onChange)
  }
}

/** What is known of the other window. It may change while the first screen is being drawn. */
export const useOpenElsewhere = (name: 'isOpenElsewhere' | 'hasLinkOpened'): boolean =>
  useSyncExternalStore(subscribe, () => openElsewhere[name])
