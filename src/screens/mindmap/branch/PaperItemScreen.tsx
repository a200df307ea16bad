import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { isDeletedByUser } from '../../../entities/pendingChanges'
import type { TextKey } from '../../../i18n/tables'
import { useTranslation } from '../../../i18n/useTranslation'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { offerLeftTexts } from '../../../ui/base/offerLeftTexts'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useLeaveGone } from '../../../ui/base/useLeaveGone'
import { leaveDocument, leaveGoneDocument } from '../../../ui/documents/details/leaveGoneDocument'
import { showSnackbar } from '../../../ui/kit/messages/snackbar'
import { MissingPlace } from '../../../ui/page/MissingPlace'
import { EnterPasswordDialog } from '../map/visitors/EnterPasswordDialog'
import { useVisit } from '../map/visitors/useVisit'
import { BranchPage } from './BranchPage'
import { useBranch } from './useBranch'

const LOSSES: Partial<Record<string, TextKey>> = {
  category: 'The category was deleted!',
  relationship: 'Somebody has deleted this connector.',
}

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
  const visit = useVisit()
  useLeaveGone(isGone, navigation, () => {
    if (place && !papers.get(place.paper.id)) {
      visit.leave(place.paper, () => {
        if (item) offerLeftTexts(item, entityManager)
        leaveGoneDocument(place.paper, navigation)
      })
      return
    }
    if (item) offerLeftTexts(item, entityManager)
    navigation.leave()
    if (isOwnDeletion) return
    showSnackbar({ text: t(LOSSES[item?.getType() ?? ''] ?? 'Somebody has deleted this branch.') })
  })
  if (!place) return <MissingPlace {...load} />
  const answerLock = (isOpen?: boolean) => {
    visit.end()
    if (isOpen) return load.onRetry()
    offerLeftTexts(place.item, entityManager)
    leaveDocument(navigation)
  }
  return (
    <>
      {/* It goes on where it was once the visitor knows the password. */}
      <View style={[styles.page, visit.isLocked && styles.locked]}>
        <BranchPage {...props} {...place} isLoading={load.isLoading} />
      </View>
      <EnterPasswordDialog
        isVisible={visit.isLocked}
        isNew
        paperId={place.paper.id}
        onClose={answerLock}
      />
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  locked: { opacity: 0 },
})
