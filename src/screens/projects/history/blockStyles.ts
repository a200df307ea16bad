import { StyleSheet } from 'react-native'
import type { FeedRowStyles } from '../../../ui/feed/feedRow'
import { feedStyles } from '../../../ui/feed/feedStyles'
import { space } from '../../../ui/kit/tokens'

/** Lines stand between blocks, not between what belongs together. */
export const blockStyles: FeedRowStyles = {
  ...feedStyles,
  ...StyleSheet.create({
    taskFeedItem: {
      flexDirection: 'row',
      alignItems: 'flex-start',
      paddingHorizontal: space.edge,
      paddingBottom: space.part,
    },
    lastTaskFeedItem: {},
  }),
}
