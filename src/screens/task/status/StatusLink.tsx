import { StyleSheet } from 'react-native'
import type { TaskStatus } from '../../../models/tasks/taskAttributes'
import { Touchable } from '../../../ui/kit/Touchable'
import { radius, space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { Text } from '../../../ui/widgets/Text'
import type { SectionProps } from '../info/sectionProps'
import { useStatusChange } from './useStatusChange'

interface StatusLinkProps {
  section: SectionProps
  status: TaskStatus
  label: string
}

/** Takes a finished task back. */
export function StatusLink({ section, status, label }: StatusLinkProps) {
  const change = useStatusChange(section, status)
  if (!change) return null
  return (
    <Touchable onPress={change} style={styles.link}>
      <Text style={[typography.body1, styles.label]}>{label}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  link: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: space.edge,
    borderRadius: radius.field,
  },
  // Only black can be read on the colours of all categories.
  label: { color: '#000', textDecorationLine: 'underline' },
})
