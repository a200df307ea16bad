import { runCallback } from '../../basics/runCallback'
import type { BatchKey, UploadListener, UploadListenerPayload } from './types'
import type { UploadEventType } from './uploadTypes'

const toName = ({ type, entityId }: BatchKey, event: UploadEventType): string =>
  `${event} ${type} ${entityId}`

/** Who wants to hear of which batch. */
export class UploadListeners {
  private readonly listeners = new Map<string, UploadListener[]>()

  add(batch: BatchKey, event: UploadEventType, listener: UploadListener): void {
    const name = toName(batch, event)
    this.listeners.set(name, [...(this.listeners.get(name) ?? []), listener])
  }

  /** Without a listener all of them go. */
  remove(batch: BatchKey, event: UploadEventType, listener?: UploadListener): void {
    const name = toName(batch, event)
    const left = this.listeners.get(name)?.filter((each) => listener && each !== listener) ?? []
    if (left.length > 0) this.listeners.set(name, left)
    else this.listeners.delete(name)
  }

  has(batch: BatchKey, event: UploadEventType): boolean {
    return this.listeners.has(toName(batch, event))
  }

  /** Reaches everyone who listens now, also those who are removed meanwhile. */
  call(batch: BatchKey, event: UploadEventType, payload: UploadListenerPayload): void {
    for (const listener of this.listeners.get(toName(batch, event)) ?? []) {
      runCallback('UPLOAD', () => listener(payload))
    }
  }
}
