import { useState } from 'react'
import {
  Image,
  type ImageResizeMode,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import Animated from 'react-native-reanimated'
import { type IconSource, KitIcon } from './KitIcon'
import { radius } from './tokens'
import { useAttempt } from './useAttempt'
import { useTheme } from './useTheme'

interface PictureProps {
  /** Its address, or nothing while that isn't known. */
  uri?: string | null
  /** The kind of thing that it shows, for as long as it isn't there. */
  icon?: IconSource
  /** For screen readers, where the picture tells more than the words beside it. */
  label?: string
  resizeMode?: ImageResizeMode
  /** Of its box: a size, or a width and an `aspectRatio`, so that nothing jumps when it comes. */
  style: StyleProp<ViewStyle>
}

/** A picture from elsewhere. Its box stands from the start; if it never comes, its icon stays. */
export function Picture({ uri, icon = 'image', label, resizeMode, style }: PictureProps) {
  const { colors, durations } = useTheme()
  const [loadedUri, setLoadedUri] = useState<string | null>(null)
  const [attempt, onError] = useAttempt()
  const isThere = Boolean(uri) && loadedUri === uri
  const fade = {
    opacity: isThere ? 1 : 0,
    transitionProperty: 'opacity',
    transitionDuration: durations.layer,
  } as const
  return (
    <View
      role={label ? 'img' : undefined}
      aria-label={label}
      aria-hidden={!label}
      style={[styles.box, { backgroundColor: colors.tint }, style]}
    >
      {!isThere && <KitIcon icon={icon} size={24} color={colors.quiet} />}
      {uri && (
        // Another address gets a view of its own: the old picture would show until it has come.
        <Animated.View key={uri} style={[StyleSheet.absoluteFill, fade]}>
          <Image
            key={attempt}
            source={{ uri }}
            resizeMode={resizeMode}
            onLoad={() => setLoadedUri(uri)}
            onError={onError}
            style={styles.picture}
          />
        </Animated.View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.field,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
})
