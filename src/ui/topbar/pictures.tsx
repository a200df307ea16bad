import type { ReactNode } from 'react'
import { type ImageSourcePropType, StyleSheet, Text, View } from 'react-native'
import notificationsIcon from '../../../assets/home/notifications-lightblue-icon.png'
import peopleIcon from '../../../assets/home/people-icon-active.png'
import { AppPicture } from '../kit/AppPicture'
import { elevation } from '../kit/motion/elevation'
import { theme } from '../kit/theme'
import { typography } from '../kit/typography'

interface Tinted {
  /** Takes the place of the picture's own colour, on coloured bars. */
  tint?: string
}

export function ChatPicture({ hasUnread, tint }: Tinted & { hasUnread: boolean }) {
  return (
    <Marked picture={peopleIcon} tint={tint}>
      {hasUnread && <View style={[styles.mark, styles.dot]} />}
    </Marked>
  )
}

export function NotificationsPicture({ count, tint }: Tinted & { count: number }) {
  return (
    <Marked picture={notificationsIcon} tint={tint}>
      {count > 0 && (
        <View style={[styles.mark, styles.badge]}>
          <Text style={[typography.overline, styles.count]}>{count}</Text>
        </View>
      )}
    </Marked>
  )
}

type MarkedProps = Tinted & { picture: ImageSourcePropType; children: ReactNode }

/**
 * A picture with a mark on its upper right corner. It is tinted in its own colour, too: only then a system's
 * high-contrast colours replace it.
 */
function Marked({ picture, tint = theme.colors.primary, children }: MarkedProps) {
  return (
    <View>
      <AppPicture source={picture} tintColor={tint} style={styles.picture} />
      {children}
    </View>
  )
}

const MARK = 12

const styles = StyleSheet.create({
  picture: { width: 24, height: 24 },
  mark: {
    // Large text makes it grow upwards, so that the picture stays in sight.
    position: 'absolute',
    bottom: 24 - MARK + 4,
    right: -4,
    minWidth: MARK,
    minHeight: MARK,
    borderRadius: MARK,
    backgroundColor: '#ff0000',
    ...elevation(4),
  },
  // All of it is border: a system's own colours leave nothing of a ground.
  dot: { borderWidth: MARK / 2, borderColor: '#ff0000' },
  badge: { paddingHorizontal: 3, alignItems: 'center' },
  count: { color: '#ffffff', lineHeight: MARK, letterSpacing: 0 },
})
