import { Switch as ToolkitSwitch } from 'react-native'
import { rowStyles } from './rowStyles'
import { useTheme } from './useTheme'

export interface SwitchProps {
  isOn: boolean
  onChange?: (isOn: boolean) => void
  label: string
  disabled?: boolean
}

export function Switch({ isOn, onChange, label, disabled = false }: SwitchProps) {
  const { colors } = useTheme()
  // The browser's switch takes the colour of its thumb while it is on from a property of its own.
  const thumb = { thumbColor: colors.surface, activeThumbColor: colors.surface }
  return (
    <ToolkitSwitch
      {...thumb}
      value={isOn}
      onValueChange={onChange}
      disabled={disabled}
      trackColor={{ false: colors.outline, true: colors.primary }}
      aria-label={label}
      style={disabled && rowStyles.disabled}
    />
  )
}
