import { useLayoutEffect, useRef, useState } from 'react'
import { type GestureResponderEvent, Platform, StyleSheet, View } from 'react-native'
import type { GroupStyle } from '../../models/boards/GroupModel'
import { Touchable } from '../../ui/kit/Touchable'
import { radius, space } from '../../ui/kit/tokens'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'
import { Text } from '../../ui/widgets/Text'
import { SubtaskNameField } from './SubtaskNameField'

interface SubtaskNameProps {
  name: string
  isTicked: boolean
  mayRename: boolean
  themeStyle: GroupStyle
  press: (onPress: () => void) => void
  onLongPress: (event: GestureResponderEvent) => void
  onRename: (typed: string) => void
}

/** The name of a checklist's item, with a field in its place while it is being changed. */
export function SubtaskName({
  name,
  isTicked,
  mayRename,
  themeStyle,
  press,
  onLongPress,
  onRename,
}: SubtaskNameProps) {
  const { colors } = useTheme()
  const [isEditing, setIsEditing] = useState(false)
  const { button, keepFocus } = useFocusOfKeys(isEditing)
  const text = (
    <Text style={[typography.body1, { color: isTicked ? colors.quiet : colors.onSurface }]}>
      {name}
    </Text>
  )
  if (!mayRename) return <View style={styles.name}>{text}</View>
  if (isEditing) {
    return (
      <SubtaskNameField
        name={name}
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
      onPress={() => press(() => setIsEditing(true))}
      onLongPress={onLongPress}
      delayLongPress={150}
      style={styles.name}
    >
      {text}
    </Touchable>
  )
}

/** Who ends the editing with a key goes on from the name; a press elsewhere takes the focus along. */
function useFocusOfKeys(isEditing: boolean) {
  const button = useRef<View>(null)
  const isKept = useRef(false)
  useLayoutEffect(() => {
    if (isEditing) return
    if (isKept.current) button.current?.focus()
    isKept.current = false
  }, [isEditing])
  const keepFocus = () => {
    // On phones only text fields can be focused.
    isKept.current = Platform.OS === 'web'
  }
  return { button, keepFocus }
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
