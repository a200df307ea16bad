/*
 * Lays out text buttons and icon buttons in their variants, next to each other for comparison.
 * Colours that carry a meaning come from the theme, so the examples follow it.
 */
import { View } from 'react-native'
import { Button, type ButtonProps } from '../../../src/ui/kit/Button'
import { IconButton } from '../../../src/ui/kit/IconButton'
import { useTheme } from '../../../src/ui/kit/useTheme'

/**
 * `kind` is an optional prop, so its type includes undefined; `NonNullable` removes that, and a
 * misspelt kind fails to compile.
 */
const KINDS: NonNullable<ButtonProps['kind']>[] = ['text', 'outlined', 'contained']

/**
 * Each kind gets the same five buttons in a row of its own, which makes 15, and the long German
 * label stands below them to show how a button copes with too much text.
 */
export function Buttons() {
  const { colors } = useTheme()
  return (
    <View style={{ gap: 16 }}>
      {KINDS.map((kind) => (
        <View key={kind} style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
          <Button kind={kind} label="Invite" />
          <Button kind={kind} label="Add" icon="plus" />
          <Button kind={kind} label="Delete" color={colors.problem} />
          <Button kind={kind} label="Sending" isBusy />
          <Button kind={kind} label="Not now" disabled />
        </View>
      ))}
      <Button
        kind="contained"
        label="Ein sehr langer Text, der in keiner anderen Sprache so viel Platz braucht"
      />
    </View>
  )
}

/**
 * The raised 'Add' button sets its background and icon colour as a pair, `primary` with
 * `onPrimary`; changing one alone could make the icon hard to see.
 */
export function IconButtons() {
  const { colors } = useTheme()
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 16 }}>
      <IconButton icon="magnify" label="Search" />
      <IconButton icon="format-bold" label="Bold" isActive />
      <IconButton icon="map-outline" label="Map" elevation={2} />
      <IconButton
        icon="plus"
        label="Add"
        elevation={4}
        backgroundColor={colors.primary}
        color={colors.onPrimary}
        size={56}
      />
      <IconButton icon="trash-can-outline" label="Delete" disabled />
    </View>
  )
}
