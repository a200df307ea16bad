import { StyleSheet, TextInput } from 'react-native'
import type { GroupStyle } from '../../models/boards/GroupModel'
import { useBackButton } from '../kit/screen/useBackButton'
import { radius, space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import { getStyleColors } from '../theme/ThemeRegistry'
import { isEscape } from './isEscape'
import { useTypedText } from './useTypedText'

interface EditableNameFieldProps {
  name: string
  label: string
  themeStyle: GroupStyle
  /** Called when the field is left in any way but by Escape, and when the app is. */
  onSave: (typed: string) => void
  onEnd: () => void
  /** A key ends the editing, not a press elsewhere. */
  onKey: () => void
}

/** Takes the place of a name while it is being changed. */
export function EditableNameField({
  name,
  label,
  themeStyle,
  onSave,
  onEnd,
  onKey,
}: EditableNameFieldProps) {
  const { colors } = useTheme()
  const text = useTypedText(name, onSave)
  const endByKey = () => {
    onKey()
    onEnd()
  }
  useBackButton(true, endByKey)
  return (
    <TextInput
      autoFocus
      value={text.value}
      onChangeText={text.type}
      onKeyPress={({ nativeEvent }) => {
        // The back button, which the key also stands for, only leaves the field.
        if (isEscape(nativeEvent)) text.cancel()
      }}
      onBlur={onEnd}
      onSubmitEditing={endByKey}
      aria-label={label}
      returnKeyType="done"
      selectionColor={getStyleColors(themeStyle).group.uiFill}
      style={[
        typography.body1,
        styles.field,
        { color: colors.onSurface, backgroundColor: colors.tint },
      ]}
    />
  )
}

const styles = StyleSheet.create({
  field: { flex: 1, minHeight: 56, padding: space.part, borderRadius: radius.field },
})
