import { createElement } from 'react'
import { AppRegistry, LogBox, type TextInputProps, type TextProps } from 'react-native'
import type { FixFontSizes, PostponeStyles, RegisterRoot } from './types'

export const registerRoot: RegisterRoot = (name, Root) => {
  LogBox.ignoreAllLogs()
  AppRegistry.registerComponent(name, () => Root)
}

const toolkit: typeof import('react-native') = require('react-native')
const { Text, TextInput } = toolkit

function FixedText(props: TextProps) {
  return createElement(Text, { allowFontScaling: false, ...props })
}

function FixedTextInput(props: TextInputProps) {
  return createElement(TextInput, { allowFontScaling: false, ...props })
}

/*
 * React no longer gives function components default properties. The toolkit's members are looked up
 * at each use, so this reaches the texts of every package that is loaded afterwards.
 */
export const fixFontSizes: FixFontSizes = () => {
  Object.defineProperties(toolkit, {
    Text: { value: Object.assign(FixedText, { displayName: 'Text' }) },
    TextInput: { value: Object.assign(FixedTextInput, TextInput) },
  })
}

/** Phones have no style sheet to fill. */
export const postponeStyles: PostponeStyles = () => {}
