import { StyleSheet, View } from 'react-native'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { LatePicture } from '../../../ui/avatar/LatePicture'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { useForceRender } from '../../../ui/base/useForceRender'
import { BoardViewTags, type ViewTag } from '../../../ui/documents/BoardViewTags'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { useTheme } from '../../../ui/kit/useTheme'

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
  return (
    <View style={[styles.box, shape]}>
      <LatePicture uri={url} sign={sign} />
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
  tilted: { transform: [{ rotate: '-7deg' }] },
})
