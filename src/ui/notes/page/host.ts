import type { EditorMessage } from '../editorMessage'

export type Send = (message: EditorMessage) => void

interface PhoneWindow {
  ReactNativeWebView?: { postMessage(text: string): void }
  /** The app sets it just before it calls `init`. */
  initData?: unknown
  init?: (data: { key: string }) => void
}

/** Waits for what the app hands over. A newer version of it comes the same way. */
export function listenToApp<Data>(start: (data: Data, send: Send) => void): void {
  const phone = window as unknown as PhoneWindow
  const view = phone.ReactNativeWebView
  if (view) {
    phone.init = ({ key, ...data }) => {
      // It may hold a token, which has no business in the reach of other scripts.
      phone.initData = undefined
      start(data as Data, (message) => view.postMessage(JSON.stringify({ ...message, key })))
    }
    return
  }
  const hear = ({ source, ports: [port] }: MessageEvent) => {
    if (source !== parent || !port) return
    removeEventListener('message', hear)
    port.onmessage = ({ data }) =>
      start(data, (message) => port.postMessage(JSON.stringify(message)))
  }
  addEventListener('message', hear)
}
