import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import { useTranslation } from '../../../i18n/useTranslation'
import type { TaskFeedItemModel } from '../../../models/tasks/history/TaskFeedItemModel'
import { clipText } from '../../../text/clipText'
import { withBoundary } from '../../../ui/base/Boundary'
import type { FeedRowProps } from '../../../ui/feed/feedRow'
import { TaskFeedItemComponentFactory } from '../../../ui/feed/TaskFeedItemComponentFactory'
import { useAttachmentThumbnails } from '../../../ui/files/useAttachmentThumbnails'
import { Button } from '../../../ui/kit/Button'
import type { Navigation } from '../../../ui/kit/screen/navigation'
import { Touchable } from '../../../ui/kit/Touchable'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { brokenRow } from '../../../ui/lists/brokenRow'
import { getStyleColors } from '../../../ui/theme/ThemeRegistry'
import { Text } from '../../../ui/widgets/Text'

interface ProjectTaskFeedItemProps extends Omit<FeedRowProps, 'taskFeedItem' | 'navigation'> {
  /** All of one task, the newest first. */
  taskFeedItems: readonly TaskFeedItemModel[]
  navigation: Navigation
}

const MAX_NAME_LENGTH = 130

const SHOWN_AT_FIRST = 2

/** What happened to a task without a break, under its name. */
export const ProjectTaskFeedItem = withBoundary(
  'history of',
  PlainProjectTaskFeedItem,
  ({ task }) => task,
  brokenRow,
)

function PlainProjectTaskFeedItem({ taskFeedItems, ...row }: ProjectTaskFeedItemProps) {
  const { t } = useTranslation()
  const { task = null, navigation, themeStyle } = row
  const [isExpanded, setIsExpanded] = useState(false)
  const attachmentThumbnailUrlMap = useAttachmentThumbnails(task)
  const color = getStyleColors(themeStyle).group.uiDetail
  const hiddenCount = isExpanded ? 0 : Math.max(0, taskFeedItems.length - SHOWN_AT_FIRST)
  const shown = taskFeedItems.slice(0, taskFeedItems.length - hiddenCount)
  return (
    <>
      {task ? (
        <Touchable
          role="link"
          onPress={() => navigation.navigate(getEntityRoute('Task', task.id))}
          style={styles.heading}
        >
          <Text style={[typography.body2, styles.link, { color }]}>
            {clipText(task.get('name'), MAX_NAME_LENGTH)}
          </Text>
        </Touchable>
      ) : (
        <View style={styles.heading}>
          <Text style={[typography.body2, { color }]}>{t("a task you don't have access to")}</Text>
        </View>
      )}
      {shown.map((item) => {
        const Row = TaskFeedItemComponentFactory.getByType(item.get('type'))
        return (
          <Row
            key={item.id}
            {...row}
            taskFeedItem={item}
            isLastTaskFeedItem={item === taskFeedItems.at(-1)}
            attachmentThumbnailUrlMap={attachmentThumbnailUrlMap}
            showInlineReply
          />
        )
      })}
      {hiddenCount > 0 && (
        <Button
          label={t('+{{taskFeedItemsLength}} more', { taskFeedItemsLength: hiddenCount })}
          color={color}
          onPress={() => {
            setIsExpanded(true)
          }}
          style={styles.more}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  heading: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: space.edge,
    paddingVertical: space.line,
  },
  link: { fontWeight: 'bold', textDecorationLine: 'underline' },
  more: { alignSelf: 'flex-start', marginStart: space.part },
})
