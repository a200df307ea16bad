import type { ApiResponse } from '../../api/types'
import type { BaseModel, EntityAttributes } from '../../entities/BaseModel'
import { countdown } from '../../entities/countdown'
import type { EntityType } from '../../entities/EntityTypes'
import { findAttributePatch, type Patch } from '../../entities/patchEngine'
import { HtmlNotesKeys } from '../../models/HtmlNotesKeys'
import { mergeNotes } from '../../models/mergeNotes'
import { offerText } from '../../models/offerText'
import { getNotesPatches, tellOfBothTexts } from '../../models/saveNotes'
import type { Begun, QueuedMessage } from '../../sync/messages'
import { textFromHtml } from '../../text/textFromHtml'
import type { Controller } from './Controller'
import { isGone } from './isGone'
import { isUnanswered } from './isUnanswered'
import { inSession } from './session'
import { findEntity } from './syncResults'

/*
 * Notes are saved as a whole, so the last save would delete what others have written meanwhile. Each save is
 * therefore compared with what stands at the service just before it goes, however long it has waited. Theirs
 * that only come while it is on its way are sent once more, together with it.
 */

type Save = QueuedMessage & Required<Pick<QueuedMessage, 'begun'>>

const isSave = (message: QueuedMessage): message is Save => message.begun !== undefined

const readNotes = (patches: unknown): string | undefined => {
  const patch = findAttributePatch(patches as Patch[], HtmlNotesKeys.htmlNotesKey)
  return patch && ((patch.value as string | null) ?? '')
}

/** Gives the messages that can be sent now. Notes that couldn't be compared wait, and all else of theirs. */
export function compareNotes(
  controller: Controller,
  messages: QueuedMessage[],
  done: (ready: QueuedMessage[]) => void,
): void {
  const { outboundMessageManager: queue } = controller
  // What was sent before may have come back, and others may have worked on it since.
  const isOpen = (save: Save) => queue?.isPending(save) && !queue.isNew(save.data.id as string)
  const saves = messages.filter(isSave).filter(isOpen)
  const ids = new Set(saves.map(({ data }) => data.id))
  if (ids.size === 0) {
    done(messages)
    return
  }
  const unanswered = new Set<unknown>()
  const finish = countdown(ids.size, () => {
    const ready = messages.filter(({ data }) => !unanswered.has(data.id))
    if (unanswered.size === 0 || ready.length === 0) done(ready)
    else whenReachable(controller, (isReachable) => done(isReachable ? ready : []))
  })
  for (const id of ids) {
    const ofOne = saves.filter(({ data }) => data.id === id) as [Save, ...Save[]]
    compare(controller, ofOne, (isAnswered) => {
      if (!isAnswered) unanswered.add(id)
      finish()
    })
  }
}

/** Without a network the order stays. A service that fails for some notes only holds up nothing else. */
function whenReachable(controller: Controller, done: (isReachable: boolean) => void): void {
  const entityId = controller.getUser()?.id ?? ''
  controller.service.api().getEntity(
    { entityType: 'USER', entityId, skipDefaultErrorHandling: true },
    inSession(
      controller,
      (response: ApiResponse) => done(!isUnanswered(response)),
      () => done(false),
    ),
  )
}

function compare(
  controller: Controller,
  saves: [Save, ...Save[]],
  done: (isAnswered: boolean) => void,
): void {
  const [first] = saves
  const { type, id } = first.data as { type: EntityType; id: string }
  const take = (response: ApiResponse, isRepeated: boolean) => {
    const isAnswer = response.status === 200
    const found = isAnswer
      ? controller.entityManager?.findInPayload(response.body, type, id)
      : undefined
    // A later change has come meanwhile. A service that has lost it would say so for ever.
    const isOutdated = found && found.version < (findEntity(controller, first)?.getVersion() ?? 0)
    if (isOutdated && !isRepeated) {
      ask(true)
      return
    }
    if (isGone(response) || found?.deleted) offerLastText(controller, saves)
    else if (found) joinTexts(controller, saves, found)
    done(!isUnanswered(response))
  }
  const ask = (isRepeated: boolean) =>
    controller.service.api().getEntity(
      { entityType: type, entityId: id, skipDefaultErrorHandling: true },
      inSession(
        controller,
        (response: ApiResponse) => take(response, isRepeated),
        () => done(false),
      ),
    )
  ask(false)
}

/** Others have deleted what the notes were for. */
function offerLastText(controller: Controller, saves: Save[]): void {
  for (const save of saves) {
    const html = readNotes(save.data.patches) ?? ''
    const text = textFromHtml(html).trim()
    const isLast = save === saves.at(-1)
    if (isLast && text && !save.begun.isTried) offerText(text, () => {})
    changeSave(controller, save, html, save.begun)
  }
}

function joinTexts(controller: Controller, saves: Save[], found: EntityAttributes): void {
  const theirs = ((found as Record<string, unknown>).tinymceNotes as string | null) ?? ''
  const { version } = found
  const known = new Set(saves.flatMap(({ begun }) => [begun.text, begun.own]))
  const join = (save: Save) => {
    const mine = readNotes(save.data.patches) ?? ''
    return known.has(theirs) ? mine : mergeNotes(theirs, mine, save.begun.text)
  }
  const last = join(saves.at(-1) as Save)
  for (const save of saves) {
    const mine = readNotes(save.data.patches) ?? ''
    // An earlier one may arrive alone. The last one would then seem to be about others' text.
    const text = join(save) === mine ? mine : last
    const entity = findEntity(controller, save)
    // Others may have been saved since.
    const isLast = entity && findLastSave(controller, entity) === save
    if (save.begun.isTried) {
      // The service takes each change once, so that another text needs another one.
      if (isLast && text !== mine)
        saveAgain(controller, entity, text, { text: theirs, version, own: mine })
      continue
    }
    const begun = text === mine ? save.begun.text : theirs
    changeSave(controller, save, text, { ...save.begun, text: begun, version })
    if (!isLast || text === mine) continue
    const patches = getNotesPatches(text)
    controller.entityManager?.updateEntity({ entity, patches, sendToServer: false })
    if (text !== theirs) tellOfBothTexts()
  }
}

function changeSave(controller: Controller, save: Save, text: string, begun: Begun): void {
  controller.outboundMessageManager?.changeMessage(save, {
    data: { ...save.data, patches: getNotesPatches(text) },
    begun: { ...begun, isTried: true },
  })
}

const findLastSave = ({ outboundMessageManager }: Controller, { id }: BaseModel) =>
  outboundMessageManager?.getPendingUpdates(id).findLast(isSave)

function saveAgain(controller: Controller, entity: BaseModel, text: string, begun: Begun): void {
  controller.entityManager?.updateEntity({ entity, patches: getNotesPatches(text), begun })
  if (text !== begun.text) tellOfBothTexts()
}

/** The service puts the user's notes, which it may have by now, over those that have just come. */
export function keepOthersNotes(
  controller: Controller,
  entity: BaseModel,
  patches: Patch[],
  version: number,
): void {
  const theirs = readNotes(patches)
  const save = findLastSave(controller, entity)
  // Those that weren't sent yet are still to be compared.
  if (theirs === undefined || !save?.begun.isTried || version <= save.begun.version) return
  const mine = readNotes(save.data.patches) ?? ''
  const text = mergeNotes(theirs, mine, save.begun.text)
  if (text !== mine) saveAgain(controller, entity, text, { text: theirs, version, own: mine })
}
