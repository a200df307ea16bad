import type { ReactNode } from 'react'
import { Image, StyleSheet, Text, View } from 'react-native'
import { Button, type ButtonProps } from './Button'
import { emptyDrawings } from './emptyDrawings'
import { space } from './tokens'
import { typography } from './typography'
import { usePictureHeight } from './usePictureHeight'

export interface EmptyStateProps {
  drawing: keyof typeof emptyDrawings
  /** What will be here, or what went wrong, in a sentence. */
  text?: ReactNode
  /** Makes the first of what will be here. Where it only tries again, its `kind` is "outlined". */
  action?: Pick<ButtonProps, 'label' | 'onPress' | 'kind' | 'icon' | 'isBusy'>
}

/** Fills a screen or a list that has nothing to show. */
export function EmptyState({ drawing, text, action }: EmptyStateProps) {
  const height = usePictureHeight(120, 330)
  return (
    <View style={[styles.area, height === 0 && styles.first]}>
      <Image
        source={emptyDrawings[drawing]}
        aria-hidden
        style={{ width: (height * 4) / 3, height }}
      />
      {text && <Text style={[typography.body1, styles.text]}>{text}</Text>}
      {action && <Button kind="contained" {...action} />}
    </View>
  )
}

const styles = StyleSheet.create({
  area: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.edge,
    padding: space.alone,
  },
  // The middle of what a low window scrolls may be out of sight.
  first: { justifyContent: 'flex-start' },
  text: { maxWidth: 360, textAlign: 'center' },
})
