import type { UserModel } from '../../models/people/UserModel'
import type { Point } from '../engine/types'
import type { CreatorLook } from './types'

/** Of the picture of who has made a branch. */
export const CREATOR_RADIUS = 16

export function drawCreator(user: UserModel, { x, y }: Point): CreatorLook {
  const { background, foreground } = user.getAvatarPalette()
  const url = user.get('avatarUrl') || null
  return { x, y, url, initials: user.getInitials(), background, foreground }
}
