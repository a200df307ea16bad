import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { UserModel } from '../../models/people/UserModel'
import { Avatar } from '../avatar/Avatar'
import { useClockValue } from '../base/useClockValue'
import { useEntityValue } from '../base/useEntityValue'
import { space } from '../kit/tokens'
import { AuthorText } from './AuthorText'
import { formatCommentTime } from './commentTime'
import { longPress } from './longPress'

interface AuthoredRowProps {
  /** None below a row that names them already. */
  author: UserModel | null
  /** Stands in for an author whom nobody knows. */
  unknownName?: string
  addedAt: string | undefined
  /** Of the avatar, whose room is kept free where there is none. */
  diameter: number
  onLongPress?: () => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** What somebody wrote, beside their picture and below their name. */
export function AuthoredRow({
  author,
  unknownName,
  addedAt,
  diameter,
  onLongPress,
  style,
  children,
}: AuthoredRowProps) {
  const known = useEntityValue(author, 'change:fullname', () => author?.getFirstName())
  const name = known ?? unknownName
  // Who travels gets to another time zone with the app open.
  const createdAt = useClockValue(() => formatCommentTime(addedAt))
  return (
    // Screen readers reach what is in it.
    <Pressable
      accessible={false}
      focusable={false}
      tabIndex={-1}
      {...longPress(onLongPress)}
      style={[styles.row, style]}
    >
      <View style={{ minWidth: diameter }}>
        {author && (
          <Avatar
            key={author.id}
            user={author}
            diameter={diameter}
            initialsStyle={diameter < 36 && styles.smallInitials}
          />
        )}
      </View>
      <View role="article" style={styles.content}>
        {name !== undefined && <AuthorText name={name} createdAt={createdAt} />}
        {children}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: space.inside,
    paddingHorizontal: space.edge,
    // In a browser it can't be clicked.
    ...{ cursor: 'auto' },
  },
  content: { flex: 1 },
  smallInitials: { fontSize: 10 },
})
