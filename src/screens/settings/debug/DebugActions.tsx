import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { Divider } from '../../../ui/kit/Divider'
import { ListItem } from '../../../ui/kit/ListItem'

interface DebugActionsProps {
  onClearStats: () => void
  onClearSeenInfoMessages: () => void
  onReInit: () => void
  onLogout: () => void
}

/** What developers and testers may do to this device's data. */
export function DebugActions(on: DebugActionsProps) {
  return (
    <>
      <ListItem
        title="Clear stats counts"
        left={<WrapperIcon name="delete" size={24} />}
        onPress={on.onClearStats}
      />
      <ListItem
        title="Clear seenInfoMessages (temp)"
        icon="nuke"
        onPress={on.onClearSeenInfoMessages}
      />
      <ListItem
        title="Force ReInit"
        left={<WrapperIcon name="refresh" size={24} />}
        onPress={on.onReInit}
      />
      <ListItem
        title="Force Logout"
        left={<WrapperIcon name="logout2" size={24} />}
        onPress={on.onLogout}
      />
      <Divider />
    </>
  )
}
