import type { ComponentType } from 'react'
import type { FeedRowProps } from '../../ui/feed/feedRow'
import { feedStyles } from '../../ui/feed/feedStyles'
import { TaskFeedItemComponentFactory } from '../../ui/feed/TaskFeedItemComponentFactory'
import { space } from '../../ui/kit/tokens'
import type { CardProps } from './cardProps'

type CardEntryProps = Pick<CardProps, 'content' | 'navigation'> &
  Omit<FeedRowProps, 'styles' | 'themeStyle' | 'task' | 'project'> & {
    /** In place of the row that entries of this type have. */
    Row?: ComponentType<FeedRowProps>
  }

/** What somebody did to a task, as the task's history shows it. */
export function CardEntry({ content, Row, ...rest }: CardEntryProps) {
  const EntryRow = Row ?? TaskFeedItemComponentFactory.getByType(rest.taskFeedItem.get('type'))
  return (
    <EntryRow
      task={content.task}
      project={content.project}
      themeStyle={content.group?.get('style') ?? 'STYLE_10'}
      styles={styles}
      {...rest}
    />
  )
}

const styles = {
  ...feedStyles,
  taskFeedItem: { flexDirection: 'row', alignItems: 'flex-start', paddingVertical: space.line },
  lastTaskFeedItem: null,
} as const
