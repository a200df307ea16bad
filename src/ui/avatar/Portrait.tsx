import { useState } from 'react'
import { Image, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import type { UserModel } from '../../models/people/UserModel'
import { scale } from '../kit/scale'
import { useWhenOnline } from '../kit/useWhenOnline'
import { Text } from '../widgets/Text'

interface PortraitProps {
  user: UserModel
  hasBorder: boolean
  initialsStyle?: StyleProp<TextStyle>
}

/** Pictures that have been shown: the next time they are there at once. */
const known = new Set<string>()

/** What fills an avatar's circle. */
export function Portrait({ user, hasBorder, initialsStyle }: PortraitProps) {
  const uri = user.get('avatarUrl')
  const [missingUri, setMissingUri] = useState<string | null>(null)
  useWhenOnline(() => setMissingUri(null))
  const [loadedUri, setLoadedUri] = useState(uri && known.has(uri) ? uri : null)
  // Until the picture is there, which may take long or for ever, the initials tell who it is.
  const isLoaded = Boolean(uri) && uri === loadedUri && uri !== missingUri
  const { background, foreground } = user.getAvatarPalette()
  return (
    <View
      accessible
      role="img"
      aria-label={user.getDisplayName()}
      style={[
        styles.circle,
        hasBorder && styles.border,
        { backgroundColor: isLoaded ? '#fff' : background },
      ]}
    >
      {!isLoaded && (
        <Text
          aria-hidden
          allowFontScaling={false}
          numberOfLines={1}
          style={[styles.initials, initialsStyle, { color: foreground }]}
        >
          {user.getInitials()}
        </Text>
      )}
      {uri && uri !== missingUri && (
        <Image
          source={{ uri }}
          onLoad={() => {
            known.add(uri)
            setLoadedUri(uri)
          }}
          onError={() => setMissingUri(uri)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  circle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9999,
    overflow: 'hidden',
  },
  border: { borderWidth: 1, borderColor: '#fff' },
  initials: { fontSize: scale(14), fontWeight: '400' },
})
