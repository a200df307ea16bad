import { useEffect } from 'react'
import { Store } from '../../../app/store'
import { useTranslation } from '../../../i18n/useTranslation'
import { Toast } from '../../../ui/widgets/Toast'

const KEY = 'shownGroupPagerToast'

/** Tells once for each start of the app how to get to the other columns. */
export function useSwipeHint(hasOthers: boolean): void {
  const { t } = useTranslation()
  useEffect(() => {
    if (!hasOthers) return
    Store.get(KEY, (isShown) => {
      if (isShown === true) return
      Toast.show(t('Swipe left and right between groups'))
      Store.set(KEY, true)
    })
  }, [hasOthers, t])
}
