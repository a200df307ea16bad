import { type ReactNode, useMemo } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { TaskFeedItemModel } from '../../models/tasks/history/TaskFeedItemModel'
import { Avatar } from '../avatar/Avatar'
import { useEntityManager } from '../base/useEntityManager'
import { EntryReactions } from '../emoji/EntryReactions'
import { appNavigation } from '../kit/screen/navigation'
import { htmlToNativeText } from '../markup/htmlToNativeText'
import { useMarkup } from '../markup/useMarkup'
import { Text } from '../widgets/Text'
import { FeedDetails } from './FeedDetails'
import type { FeedRowProps } from './feedRow'
import { useFeedAuthor } from './useFeedAuthor'
import { useMayReact } from './useMayReact'

interface FeedItemProps extends FeedRowProps {
  /** Whether the user may change the reactions, where the row has a rule of its own. */
  hasUpdateReactionsPermission?: boolean
  /** Of the box around the sentence, in place of the usual one. */
  contentStyle?: StyleProp<ViewStyle>
  /** Stands in that box, below the sentence. */
  picture?: ReactNode
  /** Stands below everything. */
  foot?: ReactNode
}

/** What all rows of a task's history are made of. A row takes no room before its sentence is there. */
export function FeedItem(props: FeedItemProps) {
  const { taskFeedItem, navigation = appNavigation, styles, isLastTaskFeedItem, lite } = props
  const entityManager = useEntityManager()
  const html = useFeedSentence(taskFeedItem)
  const sentence = useMemo(
    () => htmlToNativeText({ html, entityManager, navigation }),
    [html, entityManager, navigation],
  )
  if (!html) return null
  return (
    <View style={[styles.taskFeedItem, isLastTaskFeedItem && styles.lastTaskFeedItem]}>
      {!lite && <Author {...props} />}
      <View role="article" style={styles.taskFeedItemWrapper}>
        <View style={props.contentStyle ?? styles.taskFeedItemContent}>
          <Text style={styles.taskFeedItemText}>{sentence}</Text>
          {props.picture}
        </View>
        {!lite && <Details {...props} />}
        {props.foot}
      </View>
    </View>
  )
}

function Author({ taskFeedItem, styles }: FeedItemProps) {
  const user = useFeedAuthor(taskFeedItem)
  return (
    <>
      <Avatar key={user.id} user={user} />
      <View style={styles.spacer} />
    </>
  )
}

/** Who it was and when, and what others think of it. */
function Details({ taskFeedItem, styles, onAddReactionPress, ...rest }: FeedItemProps) {
  const mayReact = useMayReact(rest)
  const isAllowed = rest.hasUpdateReactionsPermission ?? mayReact
  return (
    <>
      <FeedDetails
        taskFeedItem={taskFeedItem}
        style={styles.taskFeedItemInfo}
        onAddReactionPress={isAllowed ? onAddReactionPress : undefined}
      />
      <EntryReactions entry={taskFeedItem} mayReact={isAllowed} styles={styles} />
    </>
  )
}

/** What the entry tells, as `htmlToNativeText` draws it. Empty until all names in it are known. */
function useFeedSentence(taskFeedItem: TaskFeedItemModel): string {
  const { t } = useTranslation()
  return useMarkup(useMemo(() => taskFeedItem.getText(t) ?? '', [taskFeedItem, t]))
}
