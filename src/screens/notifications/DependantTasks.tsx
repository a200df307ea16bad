import { useState } from 'react'
import { View } from 'react-native'
import { entityXml } from '../../i18n/entityXml'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { MarkupText } from '../../ui/markup/MarkupText'
import { CardEntry } from './CardEntry'
import type { CardProps } from './cardProps'
import { cardStyles } from './cardStyles'
import { MoreLink } from './MoreLink'
import { Waiting } from './Waiting'

/** So many tasks a card shows before it is opened. */
const LIMIT = 2

/** The tasks whose dates moved along with another one. */
export function DependantTasks(card: CardProps) {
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
