import { StyleSheet } from 'react-native'
import { theme } from '../kit/theme'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { withinLines } from '../markup/runStyles'
import type { FeedRowStyles } from './feedRow'

/** How the rows of a task's history look where the screen around them has no wish of its own. */
export const feedStyles: FeedRowStyles = StyleSheet.create({
  taskFeedItem: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingHorizontal: space.edge,
    paddingTop: space.inside,
    paddingBottom: space.part,
    borderTopWidth: 1,
    borderTopColor: theme.colors.line,
  },
  lastTaskFeedItem: { borderBottomWidth: 1, borderBottomColor: theme.colors.line },
  spacer: { width: space.inside },
  taskFeedItemWrapper: { flex: 1 },
  taskFeedItemContent: {},
  taskFeedItemText: { ...typography.body2, ...withinLines },
  taskFeedItemInfo: { minHeight: 28 },
  taskFeedItemCoverImage: { gap: space.part, maxWidth: 320 },
  taskFeedItemComment: {},
  taskFeedItemCommentWrapper: {},
  reactionsContainer: { rowGap: space.part, marginEnd: space.alone },
})
