import type { Done } from '../../../api/types'
import { TaskClient } from '../../../models/testing/TaskClient'
import { alerts } from '../../../platform/alerts/index.node'
import {
  type TransferEvents,
  useFileTransfer as takeFilesWith,
} from '../../../platform/fileTransfer/index.node'
import { attachLeftUploads } from '../attachLeftUploads'
import { UploadManager } from '../UploadManager'

/** A client whose files arrive, or fail, when the test says so. One called "huge" is refused at once. */
export class UploadClient extends TaskClient {
  uploadManager = new UploadManager(this)
  private readonly transfers = new Map<string, TransferEvents>()

  constructor(content: ConstructorParameters<typeof TaskClient>[0]) {
    super(content)
    alerts.length = 0
    const getUploadLocation = ({ filename }: { filename: string }, done: Done) => {
      const refusal = { status: 400, body: { error: { code: 'FILESIZE_TOO_LARGE' } } }
      const place = { status: 200, body: { authorizedUrl: filename, url: `at:${filename}` } }
      setImmediate(() => done(filename === 'huge' ? refusal : place))
      return { abort() {} }
    }
    Object.assign(this.entityManager.getAPI(), { getUploadLocation })
    takeFilesWith(({ url }, events) => {
      this.transfers.set(url, events)
      return { abort: () => this.transfers.delete(url) }
    })
    this.takeSent()
  }

  async end(name: string, status = 200): Promise<void> {
    this.transfers.get(name)?.onEnd(status)
    await this.settle()
  }

  /** The app starts anew, or the same person signs in again. */
  override async restart(): Promise<void> {
    this.uploadManager.destroy()
    alerts.length = 0
    this.uploadManager = new UploadManager(this)
    await this.load()
  }

  /** All data have come anew. */
  async load(): Promise<void> {
    attachLeftUploads(this.uploadManager)
    await this.settle()
  }

  async settle(): Promise<void> {
    for (let turn = 0; turn < 6; turn += 1) await new Promise((resolve) => setImmediate(resolve))
  }
}
