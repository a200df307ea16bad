import { ApiCommon } from './ApiCommon'
import { path } from './path'
import type { Done, RequestHandle } from './types'

export class EvernoteApi extends ApiCommon {
  getNotebooks(done: Done): RequestHandle {
    return this.get('/get-evernote-notebooks', {}, done)
  }

  /** Whether the note made from a task still exists. */
  checkMapping(noteGuid: string, done: Done): RequestHandle {
    return this.post(path`/check-evernote-mapping/${noteGuid}`, null, done)
  }

  sendToEvernote(taskId: string, notebook: string, done: Done): RequestHandle {
    return this.post(path`/tasks/${taskId}/send-to-evernote/${notebook}`, null, done)
  }
}
