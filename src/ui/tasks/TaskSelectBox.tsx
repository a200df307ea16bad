import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { Checkbox } from '../kit/Checkbox'
import { radius } from '../kit/tokens'

interface TaskSelectBoxProps {
  taskId: string
  taskName: string
  selectedItemIds?: readonly string[]
  onPressSelect?: (event: unknown, taskId: string) => void
}

/** The box beside a task that selects it among others. */
export function TaskSelectBox(props: TaskSelectBoxProps) {
  const { taskId, taskName, selectedItemIds, onPressSelect } = props
  const { t } = useTranslation()
  return (
    <View style={styles.box}>
      <Checkbox
        label={t('Select {{taskName}}', { taskName })}
        isLabelHidden
        isChecked={selectedItemIds?.includes(taskId) ?? false}
        onChange={() => onPressSelect?.(undefined, taskId)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  // White, so that it is also seen on the frame of a zone.
  box: { marginHorizontal: 10, borderRadius: radius.dialog, backgroundColor: '#fff' },
})
