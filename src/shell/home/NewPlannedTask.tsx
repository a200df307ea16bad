import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { TaskZone } from '../../models/tasks/taskAttributes'
import { MaterialIcon } from '../../ui/kit/MaterialIcon'
import { Touchable } from '../../ui/kit/Touchable'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'
import { HomeTaskForm } from '../laterParts'

/** The row after the planned tasks: adds one to this zone of the planner. */
export function NewPlannedTask({ zone }: { zone: TaskZone }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  // The planner may go on to the next zone while the form is open.
  const [openedZone, setOpenedZone] = useState<TaskZone | null>(null)
  return (
    <>
      <Touchable onPress={() => setOpenedZone(zone)} style={styles.row}>
        <View style={styles.icon}>
          <MaterialIcon name="plus" size={24} color={colors.primaryVariant} />
        </View>
        <Text style={[typography.subtitle2, { color: colors.primaryVariant }]}>
          {t('New Task')}
        </Text>
      </Touchable>
      {openedZone && (
        <HomeTaskForm
          viewType="ADD_TASK_TO_ZONE"
          options={{ zone: openedZone }}
          onClose={() => setOpenedZone(null)}
        />
      )}
    </>
  )
}

// The icon stands under the boxes of the tasks, the text under their names.
const styles = StyleSheet.create({
  row: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    marginStart: 6,
    paddingEnd: 16,
    borderRadius: 8,
  },
  icon: { width: 44, alignItems: 'center' },
})
