import { ActivityIndicator, StyleSheet } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { loadBoard } from '../../models/boards/loadBoard'
import { useEntityManager } from '../base/useEntityManager'
import { space } from '../kit/tokens'
import { useLoad } from '../kit/useLoad'
import { useTheme } from '../kit/useTheme'
import { MissingRows } from '../lists/MissingRows'
import { useIsSlow } from '../page/useIsSlow'

/**
 * Stands below the categories of a task board in an open list, and fetches what the device lacks of them:
 * of a board that hasn't been opened here, it only holds those of the user's own tasks.
 */
export function MissingCategories({ projectId }: { projectId: string }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const isHeld = () => entityManager.getCollection('PROJECT').get(projectId)?.loaded !== false
  const load = (signal: AbortSignal) => loadBoard(projectId, entityManager, signal)
  const { isLoading, hasFailed, onRetry } = useLoad(load, { isHeld, choice: projectId })
  const isSlow = useIsSlow(isLoading)
  if (hasFailed) {
    const action = { label: t('Try again'), onPress: onRetry, isBusy: isLoading }
    return <MissingRows text={t('Some categories may be missing')} action={action} />
  }
  return isSlow && <ActivityIndicator color={colors.primary} style={styles.spinner} />
}

const styles = StyleSheet.create({ spinner: { margin: space.part } })
