import type { ReactNode } from 'react'
import { Dimensions, FlatList, type FlatListProps, Platform, StyleSheet, View } from 'react-native'
import type { EdgeInsets } from 'react-native-safe-area-context'
import { MaterialIcon } from '../kit/MaterialIcon'
import { elevation } from '../kit/motion/elevation'
import { Touchable } from '../kit/Touchable'
import { BaseModal, type BaseModalProps, type BaseModalState } from '../modals/BaseModal'
import { ModalBox } from '../modals/ModalBox'
import type { ModalPlace } from '../modals/ModalLayer'
import { ListBox } from './ListBox'
import { pickerStyles } from './pickerStyles'
import { type PickerPosition, placeList } from './placement'

interface PickerListProps<Item> extends BaseModalProps {
  items: readonly Item[]
  /** Draws the entries, and may change how the list behaves. */
  flatListProps: Pick<FlatListProps<Item>, 'renderItem'> & Partial<FlatListProps<Item>>
  pickerPosition: PickerPosition
  insets: Pick<EdgeInsets, 'top' | 'bottom'>
  /** Called when the list has been laid out: the row may have moved too. */
  onLayout: () => void
  selectedItem?: ReactNode
  asDialog?: boolean
  caretColor?: string
  /** What is chosen here, for screen readers. */
  label?: string
}

interface State extends BaseModalState {
  screenHeight: number
}

/** In a browser an open list begins at what is chosen, which has to be there by then. */
const DRAWN_AT_ONCE = Platform.OS === 'web' ? 100 : undefined

const getScreenHeight = () => Dimensions.get('window').height

/** The open list of a picker: over its row, or as a dialog. */
export class PickerList<Item> extends BaseModal<PickerListProps<Item>, State> {
  static override readonly defaultProps = {
    ...BaseModal.defaultProps,
    selectedItem: null,
    asDialog: false,
    caretColor: '#1f1f1f',
  }

  override state: State = { validationErrors: {}, screenHeight: getScreenHeight() }

  private sizeListener?: { remove(): void }

  override componentDidMount(): void {
    this.sizeListener = Dimensions.addEventListener('change', () => {
      this.setState({ screenHeight: getScreenHeight() })
      this.props.onLayout()
    })
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount()
    this.sizeListener?.remove()
  }

  protected override getLabel(): string | undefined {
    return this.props.label
  }

  protected override getPlace(): ModalPlace {
    return this.props.asDialog ? 'centred' : 'free'
  }

  override renderModalContent(): ReactNode {
    return this.props.asDialog ? this.renderDialog() : this.renderAnchored()
  }

  private renderDialog(): ReactNode {
    return <ModalBox style={BaseModal.styles.modalContentNoScroll}>{this.renderEntries()}</ModalBox>
  }

  private renderAnchored(): ReactNode {
    const { pickerPosition, insets } = this.props
    const { screenHeight } = this.state
    const { isUpward, areaTop, card } = placeList(
      pickerPosition,
      insets.top,
      screenHeight,
      insets.bottom,
    )
    return (
      <View pointerEvents="box-none" style={[styles.area, { top: areaTop, height: screenHeight }]}>
        <View style={[styles.card, isUpward && styles.upward, card]}>
          {this.renderHeader(isUpward)}
          {this.renderEntries()}
        </View>
      </View>
    )
  }

  private renderHeader(isUpward: boolean): ReactNode {
    const { selectedItem, caretColor } = this.props
    return (
      <Touchable
        onPress={() => this.onCloseModal()}
        aria-expanded
        style={[
          pickerStyles.container,
          styles.header,
          isUpward ? styles.lineAbove : styles.lineBelow,
        ]}
      >
        <View style={pickerStyles.selectedOption}>{selectedItem}</View>
        <View style={pickerStyles.caret}>
          <MaterialIcon name={isUpward ? 'menu-down' : 'menu-up'} size={24} color={caretColor} />
        </View>
      </Touchable>
    )
  }

  private renderEntries(): ReactNode {
    const { items, flatListProps, label, onLayout } = this.props
    return (
      <ListBox label={label} onLayout={onLayout}>
        <FlatList
          data={items}
          nestedScrollEnabled
          initialNumToRender={DRAWN_AT_ONCE}
          keyExtractor={(item) => `key_${(item as { value?: unknown }).value}`}
          {...flatListProps}
        />
      </ListBox>
    )
  }
}

const styles = StyleSheet.create({
  area: { position: 'absolute', left: 0, right: 0 },
  card: { position: 'absolute', backgroundColor: 'white', borderRadius: 2, ...elevation(10) },
  upward: { flexDirection: 'column-reverse' },
  header: { paddingLeft: 8 },
  lineBelow: { borderBottomWidth: 1, borderBottomColor: '#eee' },
  lineAbove: { borderTopWidth: 1, borderTopColor: '#eee' },
})
