import { Text } from 'react-native'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { StatusStrip } from '../../../ui/page/StatusStrip'

/** One line on the state of a map, as wide as the screen. */
export function PaperNotice({ message }: { message: string }) {
  const { colors } = useTheme()
  return (
    <StatusStrip>
      <Text style={[typography.body2, { color: colors.onSurface }]}>{message}</Text>
    </StatusStrip>
  )
}
