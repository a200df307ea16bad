import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { PaperModel } from '../../models/maps/PaperModel'
import type { UserModel } from '../../models/people/UserModel'

export type UserCardType = 'STATIC' | 'PICKER' | 'ASSIGNMENT' | 'PROJECT' | 'PAPER'

export interface UserCardProps {
  userId?: string
  /** Wins over `userId`. */
  user?: UserModel
  cardType?: UserCardType
  style?: StyleProp<ViewStyle>
  /** Where the user is a member: gives the group at first, and the rights to change it. */
  project?: ProjectModel | null
  paper?: PaperModel | null
  showProjectPermissions?: boolean
  showPaperPermissions?: boolean
  /** Stands behind the name. */
  extraDetailsContent?: ReactNode
  removeButtonPosition?: 'left' | 'right'
  canRemove?: boolean
  /** Whether a "PICKER" card starts ticked. */
  isSelected?: boolean
  onSelect?: (user: UserModel) => void
  onRemove?: (user: UserModel) => void
  onChangeMemberPermissionGroup?: (user: UserModel, permissionGroup: string) => void
}

/** One person in a row, with what can be done to them there. */
export function UserCard(_: UserCardProps) {
  return null
}
