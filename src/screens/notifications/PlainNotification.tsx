import { useState } from 'react'
import { View } from 'react-native'
import { entityXml } from '../../i18n/entityXml'
import { useTranslation } from '../../i18n/useTranslation'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useShortDate } from '../../ui/base/useShortDate'
import { typography } from '../../ui/kit/typography'
import { MarkupText } from '../../ui/markup/MarkupText'
import { Text } from '../../ui/widgets/Text'
import { CardActions } from './CardActions'
import { CardEntry } from './CardEntry'
import { CardIcon } from './CardIcon'
import type { CardProps } from './cardProps'
import { cardStyles } from './cardStyles'
import { createRow } from './createRow'
import { DismissButton } from './DismissButton'
import { ErrorLine } from './ErrorLine'
import { MoreLink } from './MoreLink'
import { Waiting } from './Waiting'

/** A sentence with its time, and what can be done about it. */
export const PlainNotification = createRow(function PlainNotification(card: CardProps) {
  const { notification, content, navigation, color } = card
  const { t } = useTranslation()
  const time = useShortDate(notification.get('timestamp'))
  return (
    <View style={cardStyles.row}>
      <CardIcon {...card} />
      <View style={cardStyles.column}>
        <MarkupText
          markup={notification.getText(t)}
          navigation={navigation}
          linkColor={color}
          style={cardStyles.sentence}
        />
        {notification.isTypeContactInvite() && <InviteCounts {...card} />}
        <ErrorLine {...card} />
        {!notification.isDismissed() && <CardActions {...card} />}
        {!content.failure && time !== '' && <Text style={cardStyles.quiet}>{time}</Text>}
        {notification.isTypeDependantTasks() && <DependantTasks {...card} />}
      </View>
      <DismissButton {...card} />
    </View>
  )
})

/** What somebody who invites the user has already sent them. */
function InviteCounts({ notification }: CardProps) {
  const { t } = useTranslation()
  const { numberMessagesReceived = 0, numberTasksReceived = 0 } = notification.get('data')
  const numberOfMessages =
    numberMessagesReceived > 0 && t('{{count}} message', { count: numberMessagesReceived })
  const numberOfTasks =
    numberTasksReceived > 0 && t('{{count}} task', { count: numberTasksReceived })
  const numberOfEntities = numberOfMessages || numberOfTasks
  if (!numberOfEntities) return null
  return (
    <Text style={typography.body2}>
      {numberOfMessages && numberOfTasks
        ? t('They have sent you {{numberOfMessages}} and {{numberOfTasks}}', {
            numberOfMessages,
            numberOfTasks,
          })
        : t('They have sent you {{numberOfEntities}}', { numberOfEntities })}
    </Text>
  )
}

/** So many tasks a card shows before it is opened. */
const LIMIT = 2

/** The tasks whose dates moved along with another one. */
function DependantTasks(card: CardProps) {
  const { content, color } = card
  const [isExpanded, setIsExpanded] = useState(false)
  const { taskFeedItems, isLoading, failure } = content
  const ids = taskFeedItems.flatMap((item) => item.get('taskId') ?? [])
  const tasks = useEntityManager().getCollection('TASK').filterByIds(ids).models
  const moreCount = taskFeedItems.length - LIMIT
  return (
    <>
      {tasks.slice(0, isExpanded ? undefined : LIMIT).map((task) => (
        <DependantTask key={task.id} {...card} task={task} />
      ))}
      {isLoading && <Waiting />}
      {!failure && !isExpanded && moreCount > 0 && (
        <MoreLink moreCount={moreCount} color={color} onPress={() => setIsExpanded(true)} />
      )}
    </>
  )
}

function DependantTask({ task, content, navigation, color }: CardProps & { task: TaskModel }) {
  const items = content.taskFeedItems.filter((item) => item.get('taskId') === task.id)
  return (
    <View>
      <MarkupText
        markup={entityXml({ text: task.get('name'), type: 'TASK', id: task.id })}
        navigation={navigation}
        linkColor={color}
        style={cardStyles.text}
      />
      {!content.failure &&
        items.map((item) => (
          <CardEntry
            key={item.id}
            taskFeedItem={item}
            content={content}
            navigation={navigation}
            lite
          />
        ))}
    </View>
  )
}
