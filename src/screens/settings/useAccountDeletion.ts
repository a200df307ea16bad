import { useState } from 'react'
import { EventBus } from '../../app/eventBus'
import { useTranslation } from '../../i18n/useTranslation'
import { showAlert } from '../../platform/alerts'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { NO_FAILURE, processErrors } from '../auth/AuthErrors'
import { forgetUser } from './forgetUser'

interface Farewell {
  token: string
  reason: string | null
  additionalDetails: string
}

/** Deletes the account; once it is gone, the app signs out and says so. */
export function useAccountDeletion() {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [isBusy, setIsBusy] = useState(false)
  const [failure, setFailure] = useState(NO_FAILURE)

  const sayGoodbye = () =>
    showAlert({
      title: '',
      message: t('Your account has been deleted.'),
      buttons: [{ text: t('OK') }],
    })

  const deleteAccount = ({ token, reason, additionalDetails }: Farewell) => {
    if (isBusy) return
    setIsBusy(true)
    setFailure(NO_FAILURE)
    EventBus.trigger('deletingAccount', true)
    // What is empty is left out.
    const body = {
      token: token || undefined,
      reason: reason ?? undefined,
      additionalDetails: additionalDetails || undefined,
    }
    const finish = () => {
      setIsBusy(false)
      EventBus.trigger('deletingAccount', false)
    }
    const userId = entityManager.user?.id ?? ''
    entityManager.getAPI().deleteAccount(body as { token: string }, (response) => {
      if (response.status === 204) {
        forgetUser(userId, () => {
          EventBus.trigger('auth/logout', true, true, sayGoodbye)
          finish()
        })
      } else {
        setFailure({ ...processErrors(response), errorCodes: [] })
        finish()
      }
    })
  }
  return { isBusy, failure, deleteAccount }
}
