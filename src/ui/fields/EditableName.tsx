import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import type { GroupStyle } from '../../models/boards/GroupModel'
import { useOpenWhile } from '../kit/layers/useOpenWhile'
import { Touchable } from '../kit/Touchable'
import { radius, space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import { Text } from '../widgets/Text'
import { EditableNameField } from './EditableNameField'
import { useFocusOfKeys } from './useFocusOfKeys'

interface EditableNameProps {
  name: string
  /** Whose name it is, for screen readers. */
  label: string
  color?: string
  /** The name as it stands there until it is pressed, where it may be too long. */
  shown?: string
  mayRename: boolean
  themeStyle: GroupStyle
  onLongPress?: (event: GestureResponderEvent) => void
  /** Gets what was typed, as it is, once the field is left in any way but by Escape. */
  onRename: (typed: string) => void
}

/** A name that a press turns into a field. */
export function EditableName({
  name,
  label,
  color,
  shown = name,
  mayRename,
  themeStyle,
  onLongPress,
  onRename,
}: EditableNameProps) {
  const { colors } = useTheme()
  const [isEditing, setIsEditing] = useOpenWhile(mayRename)
  const { button, keepFocus } = useFocusOfKeys(isEditing)
  const text = (
    <Text style={[typography.body1, { color: color ?? colors.onSurface }]}>
      {mayRename ? shown : name}
    </Text>
  )
  if (!mayRename) return <View style={styles.name}>{text}</View>
  if (isEditing) {
    return (
      <EditableNameField
        name={name}
        label={label}
        themeStyle={themeStyle}
        onSave={onRename}
        onEnd={() => setIsEditing(false)}
        onKey={keepFocus}
      />
    )
  }
  return (
    <Touchable
      ref={button}
      onPress={() => setIsEditing(true)}
      onLongPress={onLongPress}
      delayLongPress={150}
      style={styles.name}
    >
      {text}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  name: {
    flex: 1,
    minHeight: 56,
    justifyContent: 'center',
    padding: space.part,
    borderRadius: radius.field,
  },
})
