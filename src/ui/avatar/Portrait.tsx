import { useState } from 'react'
import { Image, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import type { UserModel } from '../../models/people/UserModel'
import { FadeInView } from '../kit/motion/fading'
import { usePictureLoad } from '../kit/usePictureLoad'
import { Text } from '../widgets/Text'

interface PortraitProps {
  user: UserModel
  hasBorder: boolean
  initialsStyle?: StyleProp<TextStyle>
}

/** Initials that their picture follows at once would only flash. */
const LATE = 200

/** Pictures that have been shown: the next time they are there at once. */
const known = new Set<string>()

/** What fills an avatar's circle. */
export function Portrait({ user, hasBorder, initialsStyle }: PortraitProps) {
  const uri = user.get('avatarUrl')
  const { attempt, hasFailed, onError } = usePictureLoad(uri)
  const [loadedUri, setLoadedUri] = useState(uri && known.has(uri) ? uri : null)
  // Until the picture is there, which may take long or for ever, the initials tell who it is.
  const hasPicture = Boolean(uri) && !hasFailed
  const isLoaded = hasPicture && uri === loadedUri
  const { background, foreground } = user.getAvatarPalette()
  const initials = (
    <View style={[styles.ground, { backgroundColor: background }]}>
      <Text
        aria-hidden
        allowFontScaling={false}
        numberOfLines={1}
        style={[styles.initials, initialsStyle, { color: foreground }]}
      >
        {user.getInitials()}
      </Text>
    </View>
  )
  return (
    <View
      accessible
      role="img"
      aria-label={user.getDisplayName()}
      style={[
        styles.circle,
        hasBorder && styles.border,
        { backgroundColor: hasPicture ? '#fff' : background },
      ]}
    >
      {!isLoaded &&
        (hasPicture ? (
          <FadeInView duration={100} delay={LATE} style={styles.whole}>
            {initials}
          </FadeInView>
        ) : (
          initials
        ))}
      {uri && hasPicture && (
        <Image
          key={attempt}
          source={{ uri }}
          onLoad={() => {
            known.add(uri)
            setLoadedUri(uri)
          }}
          onError={onError}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  circle: { flex: 1, borderRadius: 9999, overflow: 'hidden' },
  whole: { flex: 1 },
  ground: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  border: { borderWidth: 1, borderColor: '#fff' },
  initials: { fontSize: 14, fontWeight: '400' },
})
