/*
 * Shows the comment composer of a task, and below it the task's comments with their mentions and
 * file names, so that what was sent can be read on the page. The task model in the shared store is
 * the one source of truth: the buttons write to it, and a forced render brings the change to the
 * screen. The exported examples differ only in the task they open and in whether they answer
 * somebody.
 */
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import type { CommentRecord } from '../../../src/models/attributeTypes'
import { useForceRender } from '../../../src/ui/base/useForceRender'
import { TaskComments, type TaskCommentsProps } from '../../../src/ui/comments/TaskComments'
import { Button } from '../../../src/ui/kit/Button'
import { Text } from '../../../src/ui/widgets/Text'
import { createManager } from '../upload/createManager'
import { store } from './task'

/** `?service=PORT` names a running service that takes files. */
const getServicePort = () => new URLSearchParams(window.location.search).get('service')

type Props = Pick<TaskCommentsProps, 'replyComment' | 'ref'> & { taskId: string }

/** A composer, and what it has sent. */
function Composer({ taskId, ...props }: Props) {
  const task = store.getCollection('TASK').get(taskId)
  // The lazy initialiser keeps one manager for as long as the composer is mounted. It is null when
  // the address has no `service` parameter, and for replies.
  const [manager] = useState(() => {
    const port = getServicePort()
    return port && !props.replyComment ? createManager(port) : null
  })
  // Must stay above the early return, because hooks have to run in the same order on every render,
  // also when the task is missing.
  useForceRender(task)
  if (!task) return null
  const addComment = () => {
    // The id is the current number of comments: after two comments the next one gets "2". It also
    // serves as the React key below.
    const comment = { _id: `${task.get('comments').length}`, text: 'Hello', notifiedUsers: [] }
    task.set({ comments: [...task.get('comments'), comment as unknown as CommentRecord] })
  }
  return (
    <ScrollView
      contentContainerStyle={{ padding: 16, gap: 16 }}
      keyboardShouldPersistTaps="handled"
    >
      <Text>{task.get('name')}</Text>
      <TaskComments
        {...props}
        task={task}
        project={store.getCollection('PROJECT').get(task.get('projectId'))}
        themeStyle="STYLE_7"
        uploadManager={manager}
      />
      {task.get('comments').map(({ _id, text, notifiedUsers = [], attachments = [] }) => (
        <View key={_id} role="article">
          <Text>{text}</Text>
          <Text>{notifiedUsers.map(({ userId }) => `→${userId}`).join(' ')}</Text>
          <Text>{attachments.map((each) => task.getAttachment(each.attachmentId)?.filename)}</Text>
        </View>
      ))}
      <View style={{ flexDirection: 'row', gap: 8 }}>
        <Button label="Rename" onPress={() => task.set({ name: `${task.get('name')}!` })} />
        <Button label="Somebody comments" onPress={addComment} />
      </View>
    </ScrollView>
  )
}

export const Comment = () => <Composer taskId="pages" />

/**
 * This task belongs to the archived project, whose permission value is "NO".
 */
export const WithoutRight = () => <Composer taskId="boxes" />

/**
 * The ref callback starts the reply to `rene` once the composer is attached. React passes null on
 * detaching, hence the `?.`.
 */
export const Answer = () => (
  <Composer taskId="pages" replyComment ref={(composer) => composer?.replyComment('rene')} />
)
