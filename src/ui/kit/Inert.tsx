import { View, type ViewProps } from 'react-native'

interface InertProps extends ViewProps {
  isInert: boolean
  /** Nobody sees it now. */
  isHidden?: boolean
}

/** Content that is drawn, but that neither keys nor a screen reader reach while it is inert. */
export const Inert = ({ isInert, isHidden: _, ...view }: InertProps) => (
  <View
    {...view}
    accessibilityElementsHidden={isInert}
    importantForAccessibility={isInert ? 'no-hide-descendants' : 'auto'}
  />
)
