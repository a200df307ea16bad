import { useReducer } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import { showAlert } from '../../../platform/alerts'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { NO_STATUS, reduceStatus, startStatus } from './statusReducer'

/** The status that the user is about to publish. Nothing is sent until it is saved. */
export function useStatus() {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { user } = entityManager
  const [state, dispatch] = useReducer(reduceStatus, user, startStatus)
  const confirm = (message: string) =>
    showAlert({ title: t('Success!'), message, buttons: [{ text: t('OK') }] })

  const updateStatus = () => {
    const { statusType, statusText, statusClearType, statusClearAt } = state
    user?.updateStatus(entityManager, {
      statusType,
      statusText: statusText.trim(),
      statusClearType,
      statusClearAt: statusClearAt === null ? null : new Date(statusClearAt),
    })
    confirm(t('Your status has been updated.'))
  }
  const clearStatus = () => {
    dispatch({ type: 'clearStatus' })
    user?.updateStatus(entityManager, NO_STATUS)
    confirm(t('Your status has been cleared.'))
  }
  return [state, dispatch, updateStatus, clearStatus] as const
}
