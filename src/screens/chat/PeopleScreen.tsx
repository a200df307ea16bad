import type { ScreenProps } from '../../shell/navigation/screenProps'
import { PeopleOverviewScreen } from '../people/PeopleOverviewScreen'
import { PeopleDetailScreen } from './PeopleDetailScreen'

/** A chat, or without one the list of all chats. */
export function PeopleScreen(props: ScreenProps<'People'>) {
  const { discussionId } = props.params
  return discussionId ? (
    <PeopleDetailScreen key={discussionId} {...props} discussionId={discussionId} />
  ) : (
    <PeopleOverviewScreen navigation={props.navigation} />
  )
}
