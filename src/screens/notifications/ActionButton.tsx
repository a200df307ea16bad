import { Button } from '../../ui/kit/Button'
import { useSinglePress } from '../../ui/kit/press/useSinglePress'

interface ActionButtonProps {
  label: string
  onPress: () => void
  backgroundColor?: string
  labelColor?: string
  disabled?: boolean
}

/** What can be done about a notification. A double press counts once. */
export function ActionButton({
  label,
  onPress,
  backgroundColor = '#5cb85c',
  labelColor = '#fff',
  disabled,
}: ActionButtonProps) {
  return (
    <Button
      kind="contained"
      label={label}
      color={backgroundColor}
      labelColor={labelColor}
      disabled={disabled}
      onPress={useSinglePress(onPress)}
    />
  )
}
