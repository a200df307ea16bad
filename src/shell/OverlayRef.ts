import type { GetOverlayRef } from '../ui/overlay/OverlayContext'
import type { Overlay } from '../ui/overlayHost/Overlay'

type Callback = Parameters<GetOverlayRef>[0]

/** The way to the app's overlay host. Who asks before there is one waits for it. */
export class OverlayRef {
  private overlay: Overlay | null = null
  private waiting: Callback[] = []

  readonly get: GetOverlayRef = (callback) => {
    if (this.overlay) callback(this.overlay)
    else this.waiting.push(callback)
  }

  readonly set = (overlay: Overlay | null): void => {
    this.overlay = overlay
    if (!overlay) return
    const callbacks = this.waiting
    this.waiting = []
    for (const callback of callbacks) callback(overlay)
  }
}
