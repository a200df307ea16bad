import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import type { DiscussionModel } from '../../models/chats/DiscussionModel'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useEntityValue } from '../../ui/base/useEntityValue'
import { useForceRender } from '../../ui/base/useForceRender'
import { BoardViewTags, type ViewTag } from '../../ui/documents/BoardViewTags'
import { WrapperIcon } from '../../ui/icons/WrapperIcon'
import { FadeInView } from '../../ui/kit/motion/fading'
import { usePictureLoad } from '../../ui/kit/usePictureLoad'
import { useTheme } from '../../ui/kit/useTheme'

interface DiscussionAvatarProps {
  /** None for a chat that is being made. */
  discussion?: DiscussionModel
  diameter?: number
  placeholderType?: 'group' | 'upload'
  /** Shown in place of the chat's own picture; null hides that. */
  avatarUrlOverride?: string | null
}

const UPLOAD_BACKGROUND = '#80c8ff'
const BOARD_RADIUS = 5

/** A sign that the picture follows at once would only flash. */
const LATE = 200

/** The picture of a chat: its own, the sign of its document, or what stands for a group. */
export function DiscussionAvatar({
  discussion,
  diameter = 32,
  placeholderType = 'group',
  avatarUrlOverride,
}: DiscussionAvatarProps) {
  const ownUrl = useEntityValue(discussion, 'change:avatarUrl', () =>
    discussion?.getAvatarImageUrl(),
  )
  const tag = useBoardTag(discussion)
  const url = avatarUrlOverride === undefined ? ownUrl : avatarUrlOverride
  const { attempt, hasFailed, onError } = usePictureLoad(url)
  const [loadedUrl, setLoadedUrl] = useState<string | null>(null)
  const shape = {
    width: diameter,
    height: diameter,
    borderRadius: discussion?.isBoardDiscussion() ? BOARD_RADIUS : diameter / 2,
  }
  const sign = tag ? (
    <BoardSign tag={tag} shape={shape} />
  ) : (
    <PlaceholderSign {...{ discussion, diameter, shape }} isUpload={placeholderType === 'upload'} />
  )
  if (!url || hasFailed) return sign
  return (
    <View style={[styles.box, styles.picture, shape]}>
      {url !== loadedUrl && (
        <FadeInView duration={100} delay={LATE} style={StyleSheet.absoluteFill}>
          {sign}
        </FadeInView>
      )}
      <Image
        key={attempt}
        source={{ uri: url }}
        onLoad={() => setLoadedUrl(url)}
        onError={onError}
        style={shape}
      />
    </View>
  )
}

interface PlaceholderSignProps extends Pick<DiscussionAvatarProps, 'discussion'> {
  diameter: number
  shape: object
  isUpload: boolean
}

function PlaceholderSign({ discussion, diameter, shape, isUpload }: PlaceholderSignProps) {
  const palette = isUpload ? null : discussion?.getPalette()
  return (
    <View
      style={[styles.box, shape, { backgroundColor: palette?.background ?? UPLOAD_BACKGROUND }]}
    >
      <WrapperIcon
        name={isUpload ? 'task_coverimage' : 'users'}
        size={diameter * (isUpload ? 0.5 : 0.6)}
        color={palette?.foreground ?? '#ffffff'}
        style={isUpload && styles.tilted}
      />
    </View>
  )
}

/** Null for chats without a document, and while that isn't held. */
function useBoardTag(discussion?: DiscussionModel): ViewTag | null {
  const board = discussion?.getParent(useEntityManager())
  useForceRender(board, 'change:defaultView change:themeId')
  return BoardViewTags.getViewTag(board)
}

function BoardSign({ tag, shape }: { tag: ViewTag; shape: object }) {
  const { colors } = useTheme()
  const { icon, size, style, backgroundColor } = tag
  return (
    <View style={[styles.box, shape, { backgroundColor }]}>
      <WrapperIcon name={icon} size={size} color={colors.onSurface} style={style} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { backgroundColor: '#ffffff' },
  tilted: { transform: [{ rotate: '-7deg' }] },
})
