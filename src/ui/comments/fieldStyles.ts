import { Platform, StyleSheet } from 'react-native'
import { theme } from '../kit/theme'
import { radius, space } from '../kit/tokens'

/** The field of a composer, and the box around it. */
export const fieldStyles = StyleSheet.create({
  box: { borderWidth: 1, borderColor: theme.colors.outline, borderRadius: radius.field },
  focused: {
    borderColor: theme.colors.primary,
    boxShadow: `0 0 0 1px ${theme.colors.primary}`,
  },
  text: {
    color: theme.colors.onSurface,
    fontSize: 16,
    paddingVertical: 11,
    paddingHorizontal: space.inside,
    // The box around it has the ring.
    outlineWidth: 0,
    ...(Platform.OS === 'web' && { lineHeight: 24 }),
  },
  panel: {
    backgroundColor: 'rgba(100, 100, 100, 0.1)',
    borderTopLeftRadius: radius.field - 1,
    borderTopRightRadius: radius.field - 1,
  },
})
