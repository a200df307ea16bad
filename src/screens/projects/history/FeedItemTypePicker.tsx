import type { ReactElement, ReactNode } from 'react'
import { Text } from 'react-native'
import { type Translation, withTranslation } from '../../../i18n/useTranslation'
import { compose } from '../../../ui/base/compose'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { theme } from '../../../ui/kit/theme'
import { BasePicker, type BasePickerProps } from '../../../ui/pickers/BasePicker'
import { PickerLabel } from '../../../ui/pickers/PickerLabel'
import { PickerRow } from '../../../ui/pickers/PickerRow'
import { pickerStyles } from '../../../ui/pickers/pickerStyles'
import { ALL, kindLabels, summarizeKinds, toggleKind } from './feedKinds'

interface FeedItemTypePickerProps extends BasePickerProps {
  /** None stands for all kinds. */
  selectedValues: readonly string[]
  onChange: (kinds: readonly string[]) => void
}

type Entry = (typeof kindLabels)[number]

class KindPicker extends BasePicker<Entry, FeedItemTypePickerProps & Translation> {
  override flatListProps = { keyExtractor: ([kind]: Entry) => kind }

  override getPickerListItems(): readonly Entry[] {
    return kindLabels
  }

  /** The list stays open, so that several can be chosen. */
  override onChange(kind: string): void {
    this.props.onChange(toggleKind(this.props.selectedValues, kind))
  }

  override renderSelectedOption(): ReactNode {
    return <PickerLabel text={summarizeKinds(this.props.selectedValues, this.props.t)} />
  }

  override renderPickerListItem({ item: [kind, label] }: { item: Entry }): ReactElement {
    const { t, selectedValues } = this.props
    const isChosen = kind === ALL ? selectedValues.length === 0 : selectedValues.includes(kind)
    return (
      <PickerRow isActive={isChosen} onPress={() => this.onChange(kind)}>
        <WrapperIcon
          name={isChosen ? 'checkbox_ticked' : 'checkbox'}
          size={20}
          color={isChosen ? theme.colors.primary : theme.colors.quiet}
        />
        <Text style={[pickerStyles.itemLabel, { flexShrink: 1 }]}>{t(label)}</Text>
      </PickerRow>
    )
  }
}

/** Chooses what kinds of entries a history shows. */
export const FeedItemTypePicker = compose<FeedItemTypePickerProps>(withTranslation)(KindPicker)
