import { applyPatchesToRecord, type Patch } from '../../../src/entities/patchEngine'
import { getWithheldFilesId } from '../../access/blocked'
import type { Context } from '../../context'
import { type Author, publish } from '../publish'

/**
 * Files reach a chat before the message that they belong to. Those of a blocked person are kept for
 * them alone, beside the chat, which stays as it is for the other one.
 */
export function withholdFiles(
  context: Context,
  chatId: string,
  patches: Patch[],
  author: Author,
): void {
  const { store } = context
  const _id = getWithheldFilesId(chatId, author.userId)
  const held = { _id, attachments: [], ...store.get('WITHHELD', _id) }
  const isOfFiles = ({ path }: Patch) => path.startsWith('/attachments')
  applyPatchesToRecord(held, patches.filter(isOfFiles))
  store.put('WITHHELD', held)
  // Without a version, since the chat has no new one.
  const data = { type: 'DISCUSSION', id: chatId, patches }
  publish(context, [author.userId], author, 'UPDATE_ENTITY', data)
}
