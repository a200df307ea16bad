import { useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { UserPresence } from '../../../models/people/UserPresence'
import { useShortDate } from '../../../ui/base/useShortDate'
import { typography } from '../../../ui/kit/typography'
import { Picker } from '../../../ui/pickers/Picker'
import { PickerWords } from '../../../ui/pickers/PickerWords'
import type { StatusClearType } from './statusReducer'

interface StatusClearAtOptionsProps {
  showClearAtCustomText: boolean
  statusClearAt: string | null
  statusClearType: StatusClearType
  changeClearAtType: (type: StatusClearType) => void
}

/** When the status ends by itself. */
export function StatusClearAtOptions({
  showClearAtCustomText,
  statusClearAt,
  statusClearType,
  changeClearAtType,
}: StatusClearAtOptionsProps) {
  const { t } = useTranslation()
  const end = useShortDate(statusClearAt)
  const list = useRef<Picker<StatusClearType>>(null)
  const items = Object.values(UserPresence.STATUS_CLEAR_TYPES).map((value) => ({
    value,
    label: UserPresence.getStatusClearTypeLabel(t, value),
  }))
  return (
    <View style={styles.row}>
      <PickerWords picker={list}>{t('Clear after:')}</PickerWords>
      <View style={styles.picker}>
        <Picker
          ref={list}
          label={t('Clear after')}
          items={items}
          selectedValue={statusClearType}
          onValueChange={changeClearAtType}
        />
      </View>
      {showClearAtCustomText && statusClearAt && <Text style={typography.body1}>{end}</Text>}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  picker: { minWidth: 160, minHeight: 44, justifyContent: 'center' },
})
