import type { IconName } from '../icons/BKIcons'
import { WrapperIcon } from '../icons/WrapperIcon'
import type { TopBarAction } from '../kit/TopBar'

/** What can be done with the entity that a screen shows. */
export interface MenuEntry {
  key: string
  label: string
  icon?: IconName
  color?: string
  /** Not now. */
  isLocked?: boolean
  /** The user lacks the right. */
  isRefused?: boolean
  /** A press on a refused entry says why. */
  isExplained?: boolean
  onPress: () => void
}

/** An entry of a top bar's overflow menu. Those that the user has no right to have a lock. */
export const toMenuAction = ({
  key,
  label,
  icon,
  color,
  isLocked,
  isRefused,
  isExplained,
  onPress,
}: MenuEntry): TopBarAction => ({
  key,
  label,
  leadingIcon: icon && <WrapperIcon name={icon} size={20} color={color} />,
  trailingIcon: isRefused ? <WrapperIcon name="locked" size={20} color="#e0e0e0" /> : undefined,
  disabled: isLocked || (isRefused && !isExplained),
  show: 'never',
  onPress,
})
