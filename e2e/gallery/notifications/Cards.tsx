/*
 * Draws the notifications of one example group with the row component that the app picks for each
 * type. Each exported section renders Cards with its own group, and Cards selects by the start of
 * the id. Navigation, reactions and moves all end in `tell`, which puts the outcome in the URL
 * hash.
 */
import { View } from 'react-native'
import { getNotificationRow } from '../../../src/screens/notifications/notificationRow'
import { type ExampleGroup, store } from './store'

/** What a test can see of where a press leads. */
function tell(what: string): void {
  window.location.hash = what
}

const navigation = {
  // Parameter values follow the route name in key order: a route `Task` with `{ taskId: 'oak' }`
  // gives `Task-oak`.
  navigate: ({ routeName, params }: { routeName: string; params?: object }) =>
    tell([routeName, ...Object.values(params ?? {})].join('-')),
  goBack: () => {},
  reset: () => {},
}

function Cards({ group }: { group: ExampleGroup }) {
  // Ids read `TASK 0`, `TASK 1` and so on. The space ends the group name, so a longer name with
  // the same beginning would not match.
  const notifications = store
    .getCollection('NOTIFICATION')
    .filter(({ id }) => id.startsWith(`${group} `))
  return (
    <View>
      {notifications.map((notification) => {
        const { type, data } = notification.attributes
        const Row = getNotificationRow(type)
        return (
          <Row
            key={notification.id}
            notificationId={notification.id}
            notificationData={data}
            navigation={navigation}
            showNews={() => false}
            onAddReactionPress={({ id }) => tell(`react-${id}`)}
            setMoveTaskActiveNotification={({ id }) => tell(`move-${id}`)}
          />
        )
      })}
    </View>
  )
}

export const Tasks = () => <Cards group="TASK" />
export const Mentions = () => <Cards group="MENTIONS" />
export const Documents = () => <Cards group="DOCUMENTS" />
export const People = () => <Cards group="PEOPLE" />
export const Service = () => <Cards group="SERVICE" />
export const LongNames = () => <Cards group="LONG" />
export const Dismissed = () => <Cards group="DISMISSED" />
export const Missing = () => <Cards group="MISSING" />
