import type { BaseModel } from '../../src/entities/BaseModel'
import { pickBranch } from './branches'
import { type Edit, type Moment, patch } from './Edit'
import { pickTask, writeLine } from './tasks'
import { pickItem } from './whiteboards'

/* What tasks, branches and items have in common. */

const pickOwner = (moment: Moment): BaseModel | undefined =>
  moment.chance.happens(0.5) ? pickTask(moment) : pickBranch(moment)

/** Attaches a file that has arrived, which a task also tells in its comments, or takes one off. */
export const attachFile: Edit = (moment) => {
  const { client, userId: addedBy, chance } = moment
  const owner = pickOwner(moment)
  const files = (owner?.get('attachments') ?? []) as { _id: string }[]
  if (files.length > 0 && chance.happens(0.3)) {
    const { _id } = chance.pick(files)
    patch(moment, owner, (patches) => patches.removeByObject('attachments', { _id }))
    return
  }
  const stamps = { addedBy, addedAt: client.app.ServerTime.timestamp() }
  const place = { filename: 'plan.png', url: 'https://simulated.test/plan.png', filesize: 10 }
  const file = { _id: client.newId(), ...stamps, ...place, type: 'UPLOAD' }
  const attachments = [{ attachmentId: file._id }]
  const comment = { _id: client.newId(), ...stamps, notifiedUsers: [], attachments, text: '' }
  patch(moment, owner, (patches) => {
    patches.add('attachments', file)
    if (owner?.entityType === 'TASK') patches.add('comments', comment)
  })
}

/** Opens the editor of notes that nobody else has open, or closes it. */
export const lockNotes: Edit = (moment) => {
  const { userId } = moment
  const owner = pickOwner(moment)
  const holder = owner?.get('userIdEditingTinymceNotes')
  if (holder && holder !== userId) return
  patch(moment, owner, (patches) =>
    patches.update('userIdEditingTinymceNotes', holder ? null : userId),
  )
}

/** The notes of branches and items. */
export const writeItemNotes: Edit = (moment) => {
  const owner = moment.chance.happens(0.5) ? pickBranch(moment) : pickItem(moment)
  if (owner) writeLine(moment, owner)
}
