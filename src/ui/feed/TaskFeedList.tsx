import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '../../i18n/useTranslation'
import type { TaskFeedItemModel } from '../../models/tasks/history/TaskFeedItemModel'
import { type TaskPlace, useTaskPlace } from '../base/useTaskPlace'
import { TaskComments } from '../comments/TaskComments'
import { useReactionPicker } from '../emoji/useReactionPicker'
import { useAttachmentThumbnails } from '../files/useAttachmentThumbnails'
import { Banner } from '../kit/Banner'
import { EmptyState } from '../kit/EmptyState'
import type { Navigation } from '../kit/screen/navigation'
import { theme } from '../kit/theme'
import { column, space } from '../kit/tokens'
import { MeasuredList } from '../lists/MeasuredList'
import { useIsSlow } from '../page/useIsSlow'
import type { UploadManager } from '../upload/UploadManager'
import { feedStyles } from './feedStyles'
import { type TaskFeedFilter, taskFeedFilterTypes } from './TaskFeed'
import { TaskFeedItemComponentFactory } from './TaskFeedItemComponentFactory'
import { useEndReached } from './useEndReached'
import { useMayReact } from './useMayReact'
import { useTaskFeed } from './useTaskFeed'

interface TaskFeedListProps {
  taskId: string
  taskFeedFilter?: TaskFeedFilter
  /** The composer at the head of the list. */
  showCommentInput?: boolean
  uploadManager?: UploadManager | null
  navigation: Navigation
}

/** Of an entry with one line. */
const ROW_HEIGHT = 70

/** A slow phone makes two rows a frame while the finger goes on. */
const PACE = { windowSize: 5, maxToRenderPerBatch: 2, updateCellsBatchingPeriod: 16 }

/** The history of a task, or its comments alone, newest first. Nothing for a task that isn't held. */
export function TaskFeedList(props: TaskFeedListProps) {
  const place = useTaskPlace(props.taskId)
  return place && <HeldTaskFeedList key={props.taskId} {...props} {...place} />
}

function HeldTaskFeedList({
  task,
  project,
  themeStyle,
  taskFeedFilter = taskFeedFilterTypes.COMMENTS,
  showCommentInput = false,
  uploadManager,
  navigation,
}: TaskFeedListProps & TaskPlace) {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  const feed = useTaskFeed(task, taskFeedFilter)
  const { taskFeedItems, loading, hasFailed } = feed
  const endReached = useEndReached({
    count: taskFeedItems.length,
    loading,
    hasFailed,
    fetchMore: () => feed.maybeFetchMoreTaskFeedItems(),
  })
  const isSlow = useIsSlow(loading)
  const attachmentThumbnailUrlMap = useAttachmentThumbnails(task)
  const { onAddReactionPress, reactionPicker } = useReactionPicker(useMayReact({ task, project }))

  const renderItem = ({ item }: { item: TaskFeedItemModel }) => {
    const Row = TaskFeedItemComponentFactory.getByType(item.get('type'))
    return (
      <Row
        taskFeedItem={item}
        task={task}
        project={project}
        themeStyle={themeStyle}
        navigation={navigation}
        attachmentThumbnailUrlMap={attachmentThumbnailUrlMap}
        styles={feedStyles}
        onAddComment={feed.onAddComment}
        onAddReactionPress={onAddReactionPress}
      />
    )
  }

  const isEmpty = taskFeedItems.length === 0
  const problem = t('Unable to load task activity. Please check your internet connection.')
  const retry = { label: t('Try again'), onPress: () => feed.retry() }
  const emptyState = hasFailed ? (
    <EmptyState
      drawing="offline"
      text={problem}
      action={{ kind: 'outlined', isBusy: loading, ...retry }}
    />
  ) : taskFeedFilter === taskFeedFilterTypes.COMMENTS ? (
    <EmptyState drawing="chats" text={t('Comment on this task')} />
  ) : (
    <EmptyState drawing="tasks" text={t('There has been no activity on this task')} />
  )
  const composer = (
    <View style={styles.composer}>
      <TaskComments
        task={task}
        project={project}
        themeStyle={themeStyle}
        onAddComment={feed.onAddComment}
        uploadManager={uploadManager}
        navigation={navigation}
      />
    </View>
  )
  return (
    <View style={styles.area}>
      <Banner isVisible={hasFailed && !isEmpty} text={problem} actions={[retry]} />
      {/* Always the same list, so that what is being written at its head stays. */}
      <MeasuredList
        data={taskFeedItems}
        renderItem={renderItem}
        keyExtractor={feed.getKey}
        rowHeight={ROW_HEIGHT}
        ListHeaderComponent={showCommentInput ? composer : null}
        ListEmptyComponent={loading && !hasFailed ? null : emptyState}
        {...endReached}
        {...PACE}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={[
          column.text,
          styles.content,
          { paddingBottom: space.group + bottom },
        ]}
      />
      {isSlow && (
        <View pointerEvents="none" style={styles.loading}>
          <ActivityIndicator aria-label={t('Loading…')} size="large" />
        </View>
      )}
      {reactionPicker}
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, backgroundColor: theme.colors.background },
  content: { flexGrow: 1 },
  composer: { padding: space.edge, paddingEnd: space.part },
  loading: { position: 'absolute', bottom: space.alone, alignSelf: 'center' },
})
