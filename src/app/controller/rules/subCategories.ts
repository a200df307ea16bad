import { PatchBuilder } from '../../../entities/PatchBuilder'
import type { GroupModel } from '../../../models/boards/GroupModel'
import type { GroupAttributes } from '../../../models/boards/groupAttributes'
import type { Controller } from '../Controller'
import { isOwnChange, updateLocally } from './localChanges'

export function onChangeGroupStyle(controller: Controller, group: GroupModel): void {
  passOn(controller, group, ['style'])
}

export function onChangeGroupArchived(controller: Controller, group: GroupModel): void {
  passOn(controller, group, ['archived', 'archivedAt', 'archivedBy'])
}

/** To the direct sub-categories, whose own change passes it on to the next level. */
function passOn(
  controller: Controller,
  group: GroupModel,
  attributes: (keyof GroupAttributes)[],
): void {
  // Nobody has changed the category: it only shows again what the server has, as the others do.
  if (controller.isCorrecting) return
  // A change of the user's own is put in order later: by then others may have moved sub-categories.
  const isOwn = isOwnChange(controller, group)
  const groups = controller.entityManager?.getCollection('GROUP')
  groups?.filterByParentId(group.id).each((subCategory) => {
    const builder = new PatchBuilder<GroupAttributes>()
    for (const name of attributes) builder.update(name, group.get(name))
    updateLocally(controller, subCategory, builder, isOwn)
  })
}
