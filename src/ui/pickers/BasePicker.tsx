import { type ComponentRef, createRef, type ReactElement, type ReactNode } from 'react'
import { type FlatListProps, Platform, StyleSheet, View } from 'react-native'
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { keyboard } from '../../platform/keyboard'
import { Boundary } from '../base/Boundary'
import { Component } from '../base/Component'
import { MaterialIcon } from '../kit/MaterialIcon'
import { Touchable } from '../kit/Touchable'
import { brokenRow } from '../lists/brokenRow'
import { KEYBOARD_EVENTS, keyboardEvents } from './keyboardEvents'
import { PickerList } from './PickerList'
import { pickerStyles } from './pickerStyles'
import type { PickerPosition } from './placement'

const IS_BROWSER = Platform.OS === 'web'

const NO_INSETS = { top: 0, bottom: 0 }

export interface BasePickerProps {
  /** What is chosen here, for screen readers. Without it they only read the choice. */
  label?: string
  enabled?: boolean
  /** Called once the user has closed the list. */
  onClose?: (() => void) | null
  /** Shows the list in the middle of the screen instead of over the row. */
  asDialog?: boolean
  /** Draws no row: the list opens through `onOpenPicker`. */
  hidden?: boolean
  caretColor?: string
  onDisabledPress?: () => void
  hasParentModal?: boolean
}

export interface BasePickerState {
  pickerOpen: boolean
  /** Where the row was when it was last measured. */
  pickerPosition: Omit<PickerPosition, 'hasParentModal'>
}

/** What callers can do with a reference to a picker. */
export interface PickerHandle {
  onOpenPicker(): void
  onClosePicker(): void
}

export const closedPicker: BasePickerState = {
  pickerOpen: false,
  pickerPosition: { pageX: 0, pageY: 0, width: 0, height: 0 },
}

/**
 * The base of pickers: a row with the current choice, and the list that opens over it. What is chosen
 * from, how it looks and what a choice does is up to those derived from it.
 */
export abstract class BasePicker<
    Item,
    Props extends BasePickerProps = BasePickerProps,
    State extends BasePickerState = BasePickerState,
  >
  extends Component<Props, State>
  implements PickerHandle
{
  static readonly defaultProps: object = {
    enabled: true,
    onChange: null,
    onClose: null,
    asDialog: false,
    hidden: false,
    caretColor: '#1f1f1f',
    onDisabledPress: () => {},
    hasParentModal: false,
  }
  static readonly styles = pickerStyles

  /** The list closes when it is barred. Given back later, the right alone doesn't open it again. */
  static getDerivedStateFromProps(
    { enabled }: BasePickerProps,
    { pickerOpen }: BasePickerState,
  ): Partial<BasePickerState> | null {
    return pickerOpen && !enabled ? { pickerOpen: false } : null
  }

  override state = closedPicker as State

  /** More settings of the list, such as the keys of its entries. */
  flatListProps: Partial<FlatListProps<Item>> = {}

  private readonly row = createRef<ComponentRef<typeof View>>()
  private opensOnceKeyboardIsGone = false

  abstract renderSelectedOption(options?: { pickerOpen: boolean }): ReactNode

  abstract renderPickerListItem(entry: { item: Item; index: number }): ReactElement | null

  getPickerListItems(): readonly Item[] {
    throw new Error('getPickerListItems must be defined in the child class')
  }

  /** Stands below the entries of the open list. */
  renderListFooter(): ReactElement | null {
    return null
  }

  onChange(..._choice: unknown[]): void {
    throw new Error('onChange must be defined in the child class')
  }

  override componentDidMount(): void {
    this.listenToSafe(keyboardEvents, KEYBOARD_EVENTS.HIDE, () => {
      if (this.opensOnceKeyboardIsGone) this.open()
    })
  }

  /** Where the list is barred, people are told why. */
  onOpenPicker(): void {
    const { enabled, onDisabledPress } = this.props
    if (!enabled) {
      onDisabledPress?.()
      return
    }
    if (!keyboard.getState().isOpen) {
      this.open()
      return
    }
    // The row moves when the keyboard goes, so the list waits for that.
    this.opensOnceKeyboardIsGone = true
    keyboard.dismiss()
  }

  onClosePicker(): void {
    this.setState({ pickerOpen: false } as Pick<State, 'pickerOpen'>, () => this.props.onClose?.())
  }

  private open(): void {
    this.opensOnceKeyboardIsGone = false
    this.measure()
    this.setState({ pickerOpen: true } as Pick<State, 'pickerOpen'>)
  }

  private readonly measure = (): void => {
    this.row.current?.measureInWindow((pageX, pageY, width, height) => {
      if (this.stopListeningCalled) return
      const pickerPosition = { pageX, pageY, width, height }
      this.setState({ pickerPosition } as Pick<State, 'pickerPosition'>)
    })
  }

  override render() {
    const { hidden } = this.props
    return (
      <View ref={this.row} collapsable={false} onLayout={this.measure}>
        {!hidden && this.renderRow()}
        {this.state.pickerOpen && (
          <SafeAreaInsetsContext.Consumer>
            {(insets) => this.renderList(insets ?? NO_INSETS)}
          </SafeAreaInsetsContext.Consumer>
        )}
      </View>
    )
  }

  private renderRow(): ReactNode {
    const { label, enabled, caretColor } = this.props
    return (
      <Touchable
        role={label ? 'combobox' : 'button'}
        label={IS_BROWSER ? label : undefined}
        aria-expanded={this.state.pickerOpen}
        aria-disabled={!enabled}
        hitSlop={{ top: 2, bottom: 2 }}
        onPress={() => this.onOpenPicker()}
        style={[pickerStyles.container, !enabled && pickerStyles.containerDisabled]}
      >
        {/* On phones a label of the row would be read in place of the choice, this one before it. */}
        {label && !IS_BROWSER && (
          <View collapsable={false} aria-label={label} style={StyleSheet.absoluteFill} />
        )}
        <View style={pickerStyles.selectedOption}>{this.renderSelectedOption()}</View>
        <View style={pickerStyles.caret}>
          <MaterialIcon name="menu-down" size={24} color={caretColor} />
        </View>
      </Touchable>
    )
  }

  private renderList(insets: Pick<EdgeInsets, 'top' | 'bottom'>): ReactNode {
    const { asDialog, caretColor, label, hasParentModal = false } = this.props
    return (
      <PickerList<Item>
        isVisible
        label={label}
        items={this.getPickerListItems()}
        flatListProps={{
          renderItem: (entry) => (
            <Boundary place="choice" of={entry.item} instead={brokenRow}>
              {this.renderPickerListItem(entry)}
            </Boundary>
          ),
          keyboardShouldPersistTaps: 'always',
          ListFooterComponent: this.renderListFooter(),
          ...this.flatListProps,
        }}
        pickerPosition={{ ...this.state.pickerPosition, hasParentModal }}
        insets={insets}
        onCloseModal={() => this.onClosePicker()}
        onLayout={this.measure}
        selectedItem={this.renderSelectedOption({ pickerOpen: true })}
        asDialog={asDialog}
        caretColor={caretColor}
        modalProps={asDialog ? { backdropOpacity: 0.5 } : null}
      />
    )
  }
}
