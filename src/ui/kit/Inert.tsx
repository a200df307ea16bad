import { View, type ViewProps } from 'react-native'

interface InertProps extends ViewProps {
  isInert: boolean
}

/** Content that is drawn, but that neither keys nor a screen reader reach while it is inert. */
export const Inert = ({ isInert, ...view }: InertProps) => (
  <View
    {...view}
    accessibilityElementsHidden={isInert}
    importantForAccessibility={isInert ? 'no-hide-descendants' : 'auto'}
  />
)
