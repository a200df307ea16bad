import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import type { AnimationSource } from '../../../ui/animation/types'
import { VectorAnimation } from '../../../ui/animation/VectorAnimation'
import { Button, type ButtonProps } from '../../../ui/kit/Button'
import { partHeading } from '../../../ui/kit/heading'
import { column, space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { usePictureHeight } from '../../../ui/kit/usePictureHeight'
import { useTheme } from '../../../ui/kit/useTheme'

interface StatePageProps {
  animation: AnimationSource
  title: string
  text: ReactNode
  /** Below each other. The first one ends the state. */
  buttons: readonly Pick<ButtonProps, 'kind' | 'label' | 'onPress'>[]
}

/** Stands in the place of a chat that can't be shown: it says why, and offers the way out. */
export function StatePage({ animation, title, text, buttons }: StatePageProps) {
  const { colors } = useTheme()
  const height = usePictureHeight(200, 330)
  return (
    <ScrollView
      style={{ backgroundColor: colors.surface }}
      contentContainerStyle={[column.text, styles.content]}
    >
      <View style={[styles.animation, { height }]}>
        <VectorAnimation source={animation} isPlaying />
      </View>
      <Text {...partHeading} style={[typography.headline, styles.text, { color: colors.primary }]}>
        {title}
      </Text>
      <Text style={[typography.body1, styles.text]}>{text}</Text>
      {buttons.map((button) => (
        <Button key={button.label} {...button} style={styles.button} />
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.edge,
    padding: space.group,
  },
  animation: { alignSelf: 'stretch' },
  // A name can be one long word.
  text: { alignSelf: 'stretch', textAlign: 'center' },
  button: { maxWidth: '100%' },
})
