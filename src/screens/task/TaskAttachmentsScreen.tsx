import { useCallback, useRef } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { nextTurn } from '../../platform/turn'
import { useTaskPlace } from '../../ui/base/useTaskPlace'
import { DISMISS_ON_DRAG } from '../../ui/kit/dismissOnDrag'
import { column, space } from '../../ui/kit/tokens'
import { TaskAttachments } from './TaskAttachments'
import type { TaskTabProps } from './taskTabs'

/** The files of a task. Templates have none. */
export function TaskAttachmentsScreen({ taskId, navigation, screenProps }: TaskTabProps) {
  const place = useTaskPlace(taskId)
  const { bottom } = useSafeAreaInsets()
  const scroller = useRef<ScrollView>(null)
  // Only then has the list got its new height.
  const scrollToEnd = useCallback(() => nextTurn(() => scroller.current?.scrollToEnd()), [])
  if (!place) return null
  return (
    <ScrollView
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={DISMISS_ON_DRAG}
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={[column.text, styles.content, { paddingBottom: space.group + bottom }]}
    >
      {!place.project?.isTypeTemplate() && (
        <TaskAttachments
          key={taskId}
          {...place}
          uploadManager={screenProps.uploadManager}
          navigation={navigation}
          scrollToEnd={scrollToEnd}
        />
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } })
