import { useMemo } from 'react'
import { isDeletedByUser } from '../../../entities/pendingChanges'
import { useTranslation } from '../../../i18n/useTranslation'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { offerLeftTexts } from '../../../ui/base/offerLeftTexts'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useLeaveGone } from '../../../ui/base/useLeaveGone'
import { leaveGoneDocument } from '../../../ui/documents/details/leaveGoneDocument'
import { showSnackbar } from '../../../ui/kit/messages/snackbar'
import { MissingPlace } from '../../../ui/page/MissingPlace'
import { BranchPage } from './BranchPage'
import { useBranch } from './useBranch'

/** The page of a branch, a central idea or a category of a mind map. */
export function PaperItemScreen(props: ScreenProps<'PaperItem'>) {
  const { navigation, params } = props
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const papers = entityManager.getCollection('PAPER')
  const { place, isGone, load } = useBranch(params.paperItemId)
  const item = place?.item
  // The screen may come to the top again long after it has gone.
  const isOwnDeletion = useMemo(
    () => isGone && item !== undefined && isDeletedByUser(entityManager, item),
    [isGone, item, entityManager],
  )
  useLeaveGone(isGone, navigation, () => {
    if (item) offerLeftTexts(item, entityManager)
    if (place && !papers.get(place.paper.id)) {
      leaveGoneDocument(place.paper, navigation)
      return
    }
    navigation.leave()
    if (isOwnDeletion) return
    const isCategory = item?.getType() === 'category'
    const text = isCategory
      ? t('The category was deleted!')
      : t('Somebody has deleted this branch.')
    showSnackbar({ text })
  })
  if (place) {
    return <BranchPage {...props} {...place} isLoading={load.isLoading} />
  }
  return <MissingPlace {...load} />
}
