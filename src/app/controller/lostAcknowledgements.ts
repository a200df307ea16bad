import type { Controller } from './Controller'
import { acknowledge } from './syncResults'

/*
 * The server acknowledges each change on the client's channel. A client that skips what a channel
 * still held, or moves to another, never hears of the changes that it had sent before; they would
 * stay in the queue, and the screens that wait for them would wait for ever.
 */

/** To be called when the channel's earlier messages are being skipped. */
export function noteLostAcknowledgements(controller: Controller): void {
  for (const { _id, sent } of controller.outboundMessageManager?.messageQueue ?? []) {
    if (sent) controller.session.lostAcknowledgements.add(_id)
  }
}

/**
 * A reload has brought what these changes led to: they count as acknowledged. So do those that had been
 * sent before the app was started, since a full disk may have kept them in the file.
 */
export function settleLostAcknowledgements(
  controller: Controller,
  deliveredIds: ReadonlySet<string>,
): void {
  const { outboundMessageManager } = controller
  const { lostAcknowledgements } = controller.session
  for (const id of deliveredIds) {
    if (outboundMessageManager?.wasSentEarlier(id)) lostAcknowledgements.add(id)
  }
  if (lostAcknowledgements.size === 0) return
  acknowledge(
    controller,
    [...lostAcknowledgements].map((messageId) => ({ messageId })),
  )
  lostAcknowledgements.clear()
}
