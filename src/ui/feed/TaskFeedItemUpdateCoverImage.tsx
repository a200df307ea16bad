import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CoverImageRecord } from '../../models/tasks/taskAttributes'
import { theme } from '../kit/theme'
import { radius } from '../kit/tokens'
import { RemotePicture } from '../markup/RemotePicture'
import { getStyleColors } from '../theme/ThemeRegistry'
import { FeedItem } from './FeedItem'
import { mayReactOnBoard } from './feedRights'
import type { FeedRowProps } from './feedRow'
import { useMayReact } from './useMayReact'

/** A new cover image, which it shows. */
export const TaskFeedItemUpdateCoverImage = memo(function TaskFeedItemUpdateCoverImage(
  props: FeedRowProps,
) {
  const cover = props.taskFeedItem.get('data')?.value as CoverImageRecord | null | undefined
  return (
    <FeedItem
      {...props}
      lite={false}
      hasUpdateReactionsPermission={useMayReact(props, mayReactOnBoard)}
      contentStyle={props.styles.taskFeedItemCoverImage}
      picture={
        cover?.largeUrl && (
          <CoverImage uri={cover.largeUrl} color={getStyleColors(props.themeStyle).task.fill} />
        )
      }
    />
  )
})

/** Square, as wide as its surroundings. Its room is kept from the start, also if it never comes. */
const CoverImage = ({ uri, color }: { uri: string; color: string }) => (
  <View style={styles.area}>
    <RemotePicture uri={uri} spinnerColor={color} />
  </View>
)

const styles = StyleSheet.create({
  area: {
    width: '100%',
    aspectRatio: 1,
    borderRadius: radius.field,
    backgroundColor: theme.colors.tint,
    overflow: 'hidden',
  },
})
