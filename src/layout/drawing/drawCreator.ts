import type { UserModel } from '../../models/people/UserModel'
import type { Point } from '../engine/types'
import type { CreatorLook } from './types'

export function drawCreator(user: UserModel, { x, y }: Point): CreatorLook {
  const { background, foreground } = user.getAvatarPalette()
  const url = user.get('avatarUrl') || null
  return { x, y, url, initials: user.getInitials(), background, foreground }
}
