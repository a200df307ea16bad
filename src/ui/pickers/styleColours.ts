import type { GroupStyle } from '../../models/boards/groupAttributes'
import { Component } from '../base/Component'
import type { ColorTheme } from '../theme/colorTheme'

export type PickerTheme = ColorTheme<{
  group: { uiFill: string }
  pillTask: { completeBackground: string }
}>

/** The colours of a category's style. Newer apps may write styles that this one doesn't know. */
export const getThemeColours = ({ groups }: PickerTheme, style: GroupStyle) =>
  groups[style] ?? groups[Component.FALLBACK_STYLE as GroupStyle]
