import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { TextKey } from '../../i18n/tables'
import { useTranslation } from '../../i18n/useTranslation'
import type { IconName } from '../icons/BKIcons'
import { WrapperIcon } from '../icons/WrapperIcon'
import { ExpandingItem } from '../kit/ExpandingItem'
import { space } from '../kit/tokens'
import { useTheme } from '../kit/useTheme'

/** What the panel gives to each kind of filters. */
export interface FilterProps<Value> {
  value: Value
  /** Called with all that is chosen now. */
  onChangeSelection: (value: Value) => void
}

export interface FilterRowProps {
  title: TextKey
  icon: IconName
  /** What is chosen, in words; empty where nothing is. */
  summary: string
  /** Stands under the controls, as wide as the row. */
  footer?: ReactNode
  children: ReactNode
}

export const UNUSED = '#b8b8b8'

/** A kind of filters, which opens to what can be chosen. */
export function FilterRow({ title, icon, summary, footer, children }: FilterRowProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <ExpandingItem
      title={t(title)}
      text={summary}
      textLines={2}
      left={<WrapperIcon name={icon} size={24} color={summary ? colors.primaryVariant : UNUSED} />}
    >
      <View style={{ padding: space.edge }}>{children}</View>
      {footer}
    </ExpandingItem>
  )
}
