import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { UserPresence } from '../../../models/people/UserPresence'
import { StatusRow } from './StatusRow'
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
        <StatusRow
          key={type}
          type={type}
          text={UserPresence.getStatusTypeLabel(t, type)}
          textStyle={type === statusType && styles.chosen}
          role="radio"
          aria-checked={type === statusType}
          onPress={() => setStatusType(type)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  chosen: { textDecorationLine: 'underline', fontWeight: '600' },
})
