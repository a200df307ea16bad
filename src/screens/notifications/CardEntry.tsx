import type { ComponentType } from 'react'
import type { FeedRowProps } from '../../ui/feed/feedRow'
import { TaskFeedItemComponentFactory } from '../../ui/feed/TaskFeedItemComponentFactory'
import type { CardProps } from './cardProps'
import { entryStyles } from './cardStyles'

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
      styles={entryStyles}
      {...rest}
    />
  )
}
