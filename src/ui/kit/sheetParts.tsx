import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
} from '@gorhom/bottom-sheet'
import { View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { elevation } from './motion/elevation'
import { skipDoublePress } from './press/skipDoublePress'
import { useTheme } from './useTheme'

/** Dims the screen while a sheet is open; a press on it closes the sheet. */
export function SheetBackdrop({ style, ...rest }: BottomSheetBackdropProps) {
  const { colors } = useTheme()
  const { t } = useTranslation()
  return (
    <BottomSheetBackdrop
      {...rest}
      accessibilityLabel={t('Close')}
      accessibilityHint=""
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      opacity={1}
      onPress={skipDoublePress}
      style={[style, { backgroundColor: colors.backdrop }]}
    />
  )
}

/** The library's own ground presents itself to screen readers as a slider. */
export function SheetGround({ style, pointerEvents }: BottomSheetBackgroundProps) {
  const { colors, components } = useTheme()
  const { radius } = components.sheet
  const look = {
    backgroundColor: colors.surface,
    borderTopLeftRadius: radius,
    borderTopRightRadius: radius,
  }
  return <View pointerEvents={pointerEvents} style={[style, look, elevation(10)]} />
}

export function SheetHandle() {
  const { colors } = useTheme()
  const look = { width: 36, height: 4, borderRadius: 2, backgroundColor: colors.outline }
  return (
    <View style={{ alignItems: 'center', padding: 10 }}>
      <View style={look} />
    </View>
  )
}
