import type { ComponentType, Ref } from 'react'
import { TextInput, type TextInputProps } from 'react-native'
import { withInputAccessory } from './withInputAccessory'

type Props = TextInputProps & { ref?: Ref<TextInput> }

/** The toolkit's text field with a bar above the keyboard. */
export const TextInputAccessoryView = withInputAccessory(TextInput as ComponentType<Props>)
