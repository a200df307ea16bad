import { useSinglePress } from '../../ui/buttons/useSinglePress'
import { Button } from '../../ui/kit/Button'

interface ActionButtonProps {
  label: string
  onPress: () => void
  disabled?: boolean
}

/** What can be done about a notification. A double press counts once. */
export function ActionButton({ label, onPress, disabled }: ActionButtonProps) {
  return (
    <Button
      kind="contained"
      label={label}
      color="#5cb85c"
      labelColor="#fff"
      disabled={disabled}
      onPress={useSinglePress(onPress) as () => void}
    />
  )
}
