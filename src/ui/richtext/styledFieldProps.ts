import type { ReactNode, Ref } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import type { EditCommand } from './editCommands'
import type { TextSelection } from './textEdit'

export interface StyledFieldHandle {
  focus(): void
  setSelection(start: number, end: number): void
}

export interface StyledFieldProps {
  ref?: Ref<StyledFieldHandle>
  /** The text, as text elements that may each have their own look. */
  children: ReactNode
  /** For screen readers. */
  label: string
  /** The id of the bar above the keyboard that belongs to the field. */
  inputAccessoryViewID?: string
  style?: StyleProp<TextStyle>
  placeholder?: string
  multiline?: boolean
  numberOfLines?: number
  /** Long lines scroll sideways. */
  horizontallyScrolling?: boolean
  autoCorrect?: boolean
  /** The owner then hands back the new text as children. */
  onChangeText?: (text: string) => void
  onSelectionChange?: (selection: TextSelection) => void
  onFocus?: () => void
  onBlur?: () => void
  onEndEditing?: () => void
  /** By Enter, in a field of one line. */
  onSubmitEditing?: () => void
  /** Asked for where the platform leaves it to the app. */
  onCommand?: (command: EditCommand) => void
  /** The edit that follows is to be taken back by itself. */
  onBeginStep?: () => void
}
