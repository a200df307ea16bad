import { Text } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { typography } from '../../ui/kit/typography'

/** For visitors of a public map, who are about to sign in. */
export function PublicMapNote() {
  const { t } = useTranslation()
  return (
    <Text style={[typography.body2, { textAlign: 'center' }]}>
      {t(
        'Please note that if any additions were made to a Public Map prior to being logged into a Tovra account, all contributions will remain anonymous.',
      )}
    </Text>
  )
}
