import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { UserPresence } from '../../../models/UserPresence'
import { Touchable } from '../../../ui/kit/Touchable'
import { typography } from '../../../ui/kit/typography'
import { StatusDot } from './StatusDot'
import type { StatusType } from './statusReducer'

interface StatusTypesListProps {
  statusType: StatusType
  setStatusType: (type: StatusType) => void
}

export function StatusTypesList({ statusType, setStatusType }: StatusTypesListProps) {
  const { t } = useTranslation()
  return (
    <View role="radiogroup" aria-label={t('Update Status')} style={styles.list}>
      {Object.values(UserPresence.STATUS_TYPES).map((type) => (
        <Touchable
          key={type}
          role="radio"
          aria-checked={type === statusType}
          onPress={() => setStatusType(type)}
          style={styles.type}
        >
          <StatusDot type={type} />
          <Text style={[typography.body1, type === statusType && styles.chosen]}>
            {UserPresence.getStatusTypeLabel(t, type)}
          </Text>
        </Touchable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  type: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 8,
    borderRadius: 8,
  },
  chosen: { textDecorationLine: 'underline', fontWeight: '600' },
})
