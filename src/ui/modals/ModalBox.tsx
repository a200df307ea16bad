import type { ReactNode } from 'react'
import { type StyleProp, Text, View, type ViewStyle } from 'react-native'
import { device } from '../../platform/device'
import { modalStyles } from './modalStyles'

interface ModalBoxProps {
  title?: string
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** The white box of a dialog, with its title and what stands under it. */
export function ModalBox({ title, style, children }: ModalBoxProps) {
  const { modalContent, modalContentTablet, modalTitle } = modalStyles
  return (
    <View style={[device.isTablet ? modalContentTablet : modalContent, style]}>
      {title && (
        <Text role="heading" style={modalTitle}>
          {title}
        </Text>
      )}
      {children}
    </View>
  )
}
