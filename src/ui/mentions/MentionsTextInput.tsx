import type { ReactElement, ReactNode, Ref } from 'react'
import {
  Animated,
  FlatList,
  type FlatListProps,
  type ListRenderItemInfo,
  Platform,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  type TextInputSelectionChangeEvent,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { type Translation, withTranslation } from '../../i18n/useTranslation'
import { Component } from '../base/Component'
import { compose } from '../base/compose'
import { scale } from '../kit/scale'
import { findCursor, findKeyword, type TriggerLocation } from './readTyping'

export interface MentionsTextInputProps<Suggestion = unknown>
  extends Omit<TextInputProps, 'style' | 'ref'> {
  /** The character that begins a mention. */
  trigger: string
  triggerLocation?: TriggerLocation
  /** Called while a name is typed, with what there is of it, the trigger included. */
  triggerCallback: (keyword: string) => void
  /** Draws a suggestion; its press calls `stopTracking`. */
  renderSuggestionsRow: (
    row: ListRenderItemInfo<Suggestion>,
    stopTracking: () => void,
  ) => ReactElement | null
  suggestionsData: readonly Suggestion[]
  keyExtractor: FlatListProps<Suggestion>['keyExtractor']
  suggestionRowHeight: number
  MaxVisibleRowCount?: number
  /** Lays the suggestions out side by side, in a panel one row high. */
  horizontal?: boolean
  /** Stands in the open panel while there are no suggestions. */
  loadingComponent?: () => ReactNode
  suggestionsPanelStyle?: StyleProp<ViewStyle>
  textInputStyle?: StyleProp<TextStyle>
  textInputMinHeight?: number
  textInputMaxHeight?: number
}

const PANEL_DURATION = 100

/** A text field that opens a list of people above it while a mention is typed. */
export class MentionsInput<Suggestion = unknown> extends Component<
  MentionsTextInputProps<Suggestion> & Translation
> {
  isTrackingStarted = false
  /** The character before the one that is examined next. */
  previousChar = ' '
  previousValue = ''
  selection = { start: 0, end: 0 }
  _textInput: TextInput | null = null

  private readonly suggestionsPanelHeight = new Animated.Value(0)
  private selectionTimeoutID?: ReturnType<typeof setTimeout>
}
