import type { Brisko } from '../src/app/brisko'
import { EventBus } from '../src/basics/eventBus'
import { closeAlerts } from '../src/platform/alerts'
import { useFileTransfer } from '../src/platform/fileTransfer'
import type { SendFile } from '../src/platform/fileTransfer/types'
import { sendHttp } from '../src/platform/http'
import { destroyUploadManager, setUpUploadManager } from '../src/shell/uploadManagerSlot'
import type { UploadManager } from '../src/ui/upload/UploadManager'

/** A file goes the way of all calls, with all that can happen to them there. */
const sendByHttp: SendFile = ({ url, file, contentType, longestSilence }, { onEnd }) => {
  let isOver = false
  const end = (status: number) => {
    if (!isOver) onEnd(status)
    isOver = true
  }
  const headers = { 'Content-Type': contentType }
  const request = { method: 'PUT', url, headers, body: String(file) }
  const transfer = sendHttp(request, ({ status }) => end(status))
  const timer = setTimeout(() => transfer.abort(), longestSilence)
  return {
    abort() {
      isOver = true
      clearTimeout(timer)
      transfer.abort()
    },
  }
}

/** The upload queue of whoever is signed in, as the app's shell keeps it. */
export const uploads = {
  manager: undefined as UploadManager | undefined,

  follow(brisko: InstanceType<typeof Brisko>): void {
    useFileTransfer(sendByHttp)
    EventBus.on('em:user:set', () => {
      const store = brisko.controller?.entityManager
      if (store) uploads.manager = setUpUploadManager(store)
    })
    EventBus.on('loggingOut', () => {
      closeAlerts()
      destroyUploadManager()
      uploads.manager = undefined
    })
  },
}
