/*
 * Renders prepared feed entries, each with the component that the factory gives for its type. The
 * short examples go through `list` and `Row`, which supply the same task, project and navigation,
 * while the long history uses the real list component. Links and reaction buttons only show a
 * toast, so an example never leaves its page.
 */
import { useState } from 'react'
import { View } from 'react-native'
import type { TaskFeedItemModel } from '../../../src/models/tasks/history/TaskFeedItemModel'
import { showToast } from '../../../src/platform/toasts'
import type { FeedRowProps } from '../../../src/ui/feed/feedRow'
import { feedStyles } from '../../../src/ui/feed/feedStyles'
import { TaskFeedItemComponentFactory } from '../../../src/ui/feed/TaskFeedItemComponentFactory'
import { TaskFeedList } from '../../../src/ui/feed/TaskFeedList'
import { column } from '../../../src/ui/kit/tokens'
import { completed, covers, createHistory, entries, odd, otherTask, project, task } from './entries'

/** Tells where a link leads instead of going there. */
const navigation = {
  // The default covers destinations without a key, which would otherwise print "undefined".
  navigate: ({ key = '' }) => showToast(`Opens ${key}`, 'short'),
  goBack: () => {},
  reset: () => {},
}

const onAddReactionPress = (item: TaskFeedItemModel) => showToast(`Reacts to ${item.id}`, 'short')

/**
 * The remaining props are spread last, so a caller can override the shared ones, as `WithoutTask`
 * does with `task: null`.
 */
function Row({ item, ...rest }: { item: TaskFeedItemModel } & Partial<FeedRowProps>) {
  const FeedRow = TaskFeedItemComponentFactory.getByType(item.get('type'))
  return (
    <FeedRow
      taskFeedItem={item}
      task={task}
      project={project}
      navigation={navigation}
      styles={feedStyles}
      themeStyle="STYLE_5"
      onAddReactionPress={onAddReactionPress}
      {...rest}
    />
  )
}

const list = (items: readonly TaskFeedItemModel[], more?: Partial<FeedRowProps>) => (
  <View style={column.text}>
    {items.map((item) => (
      <Row key={item.id} item={item} {...more} />
    ))}
  </View>
)

export const EveryKind = () => list(entries)
export const Completed = () => list([completed])
export const CoverImages = () => list(covers)
export const OddEntries = () => list(Object.values(odd))
/**
 * The first four entries are the creation, the renaming and two changes of group, following the
 * order in which the examples are declared.
 */
export const Lite = () => list(entries.slice(0, 4), { lite: true })
/**
 * `slice(2)` leaves only the third cover entry, the one whose image was removed.
 */
export const WithoutTask = () =>
  list([...covers.slice(2), odd.reactions], { task: null, onAddReactionPress })

export function LongHistory() {
  // State is used here only to run the code once per mount. The initialiser runs during the first
  // render, so the entries are in the store before the list renders; an effect would come too late
  // for that.
  useState(() => createHistory(2000))
  return (
    <View testID="history" style={{ height: 700 }}>
      <TaskFeedList taskId={otherTask.id} taskFeedFilter="all" navigation={navigation} />
    </View>
  )
}
