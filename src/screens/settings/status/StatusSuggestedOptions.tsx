import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { UserPresence } from '../../../models/UserPresence'
import { Touchable } from '../../../ui/kit/Touchable'
import { typography } from '../../../ui/kit/typography'
import { LabelledDivider } from '../../auth/LabelledDivider'
import { StatusDot } from './StatusDot'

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
      <LabelledDivider label={`${t('or select one of the following')}:`} />
      {Object.values(UserPresence.getSuggestedStatuses(t)).map((suggestion) => {
        const { type, text, clearAfter } = suggestion
        return (
          <Touchable
            key={text}
            onPress={() => setSuggestedStatus(suggestion)}
            style={styles.suggestion}
          >
            <StatusDot type={type} />
            <Text style={[typography.body1, styles.text]}>
              {`${text} - ${UserPresence.getStatusClearTypeLabel(t, clearAfter)}`}
            </Text>
          </Touchable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 4 },
  suggestion: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 8,
    borderRadius: 8,
  },
  text: { flexShrink: 1 },
})
