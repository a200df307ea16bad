import { View, type ViewProps } from 'react-native'

/** The gap between the rows of task lists. */
export const TaskListItemSeparator = (props: ViewProps) => (
  <View style={{ height: 15 }} {...props} />
)
