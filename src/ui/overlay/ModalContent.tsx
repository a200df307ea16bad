import { View, type ViewProps } from 'react-native'

interface ModalContentProps extends ViewProps {
  /** For contents that reach the edges of the dialog. */
  noPadding?: boolean
}

/** What stands between the title and the buttons of a dialog. */
export function ModalContent({ children, noPadding = false, ...container }: ModalContentProps) {
  if (!children) return null
  return (
    <View style={{ paddingHorizontal: noPadding ? 0 : 24 }} {...container}>
      {children}
    </View>
  )
}
