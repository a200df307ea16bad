import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { UserPresence } from '../../../models/people/UserPresence'
import { LabelledDivider } from '../../auth/LabelledDivider'
import { StatusRow } from './StatusRow'

type Suggestion = ReturnType<typeof UserPresence.getSuggestedStatuses>[keyof ReturnType<
  typeof UserPresence.getSuggestedStatuses
>]

interface StatusSuggestedOptionsProps {
  setSuggestedStatus: (suggestion: Suggestion) => void
}

export function StatusSuggestedOptions({ setSuggestedStatus }: StatusSuggestedOptionsProps) {
  const { t } = useTranslation()
  return (
    <View style={styles.list}>
      <LabelledDivider label={t('or select one of the following:')} />
      {Object.values(UserPresence.getSuggestedStatuses(t)).map((suggestion) => {
        const { type, text, clearAfter } = suggestion
        return (
          <StatusRow
            key={text}
            type={type}
            text={`${text} - ${UserPresence.getStatusClearTypeLabel(t, clearAfter)}`}
            onPress={() => setSuggestedStatus(suggestion)}
          />
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({ list: { gap: 4 } })
