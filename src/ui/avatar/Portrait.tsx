import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import type { UserModel } from '../../models/people/UserModel'
import { Text } from '../widgets/Text'
import { LatePicture } from './LatePicture'

interface PortraitProps {
  user: UserModel
  hasBorder: boolean
  initialsStyle?: StyleProp<TextStyle>
}

/** What fills an avatar's circle. */
export function Portrait({ user, hasBorder, initialsStyle }: PortraitProps) {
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
      style={[styles.circle, hasBorder && styles.border]}
    >
      <LatePicture uri={user.get('avatarUrl')} sign={initials} />
    </View>
  )
}

const styles = StyleSheet.create({
  circle: { flex: 1, borderRadius: 9999, overflow: 'hidden' },
  ground: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  border: { borderWidth: 1, borderColor: '#fff' },
  initials: { fontSize: 14, fontWeight: '400' },
})
