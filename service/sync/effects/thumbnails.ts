import type { EntityAttributes } from '../../../src/entities/BaseModel'
import { PatchBuilder } from '../../../src/entities/PatchBuilder'
import type { AttachmentRecord } from '../../../src/models/attributeTypes'
import type { Context } from '../../context'
import { type Change, updateEntity } from '../changes'
import { service } from '../publish'

/** Uploaded pictures get a small one; here, where nothing is far, the picture itself serves. */
export function addThumbnails(context: Context, { type, before, after }: Change): void {
  const attachments = after.attachments as AttachmentRecord[] | undefined
  if (!Array.isArray(attachments) || before?.attachments === attachments || after.deleted) return
  const patches = new PatchBuilder<EntityAttributes>()
  for (const { _id, url, thumbnailUrl } of attachments) {
    if (thumbnailUrl || !isUploadedPicture(context, url)) continue
    patches.updateByObject('attachments', { _id }, 'thumbnailUrl', url)
  }
  if (!patches.empty()) updateEntity(context, type, after._id, patches.getPatches(), service())
}

function isUploadedPicture({ store }: Context, url: string | undefined): boolean {
  const [, id] = /\/files\/([^/]+)\//.exec(url ?? '') ?? []
  return store.get('UPLOAD', id)?.contentType.startsWith('image/') === true
}
