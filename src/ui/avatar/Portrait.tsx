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

/** What fills an avatar's circle. */
export function Portrait({ user, hasBorder, initialsStyle }: PortraitProps) {
  const uri = user.get('avatarUrl')
  const [missingUri, setMissingUri] = useState<string | null>(null)
  useWhenOnline(() => setMissingUri(null))
  // Without a connection, the initials still tell who it is.
  const hasPicture = Boolean(uri) && uri !== missingUri
  const { background, foreground } = user.getAvatarPalette()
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
      {uri && hasPicture ? (
        <Image source={{ uri }} onError={() => setMissingUri(uri)} style={styles.picture} />
      ) : (
        <Text
          aria-hidden
          allowFontScaling={false}
          numberOfLines={1}
          style={[styles.initials, initialsStyle, { color: foreground }]}
        >
          {user.getInitials()}
        </Text>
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
  picture: { width: '100%', height: '100%' },
  initials: { fontSize: scale(14), fontWeight: '400' },
})
