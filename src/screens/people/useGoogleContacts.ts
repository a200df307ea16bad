import { useEffect, useEffectEvent, useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import { showAlert } from '../../platform/alerts'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { type GoogleContact, loadGoogleContacts } from './googleContactsLoad'

/** Fetches them as the view comes. When the user doesn't agree to it, an alert says so and ends it. */
export function useGoogleContacts(onRefused: () => void): readonly GoogleContact[] | Unloaded {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [contacts, setContacts] = useState<readonly GoogleContact[] | Unloaded>('LOADING')
  const refuse = useEffectEvent(() =>
    showAlert({
      title: t('Error connecting to Google'),
      message: t('Please try again later. If the problem persists, contact a Tovra administrator.'),
      buttons: [{ text: t('OK'), onPress: onRefused }],
    }),
  )
  useEffect(
    () =>
      loadGoogleContacts(
        {
          onLoaded: setContacts,
          onFailed: () => setContacts('FAILED'),
          onRefused: () => refuse(),
        },
        entityManager,
      ),
    [entityManager],
  )
  return contacts
}

type Unloaded = 'LOADING' | 'FAILED'
