import { ServerTime } from '../../basics/serverTime'
import { newId } from '../../platform/random'
import type { BatchKey, UploadOptions, UploadRecord } from './types'
import { getFileName } from './uploadFile'
import { type UploadType, uploadStatuses } from './uploadTypes'

/** Names a batch by one of its uploads, or by its type and entity. */
export type BatchOptions = { uploadId?: string } & Partial<BatchKey>

export type TypedOptions = UploadOptions & { type: UploadType }

const createUpload = ({ entityId, entityType, file, type }: TypedOptions): UploadRecord => ({
  uploadId: newId(),
  entityId,
  entityType,
  type,
  file,
  filename: getFileName(file),
  addedAt: ServerTime.timestamp(),
  status: uploadStatuses.PENDING,
  progress: 0,
  percentComplete: 0,
  loadedSize: 0,
})

/** All uploads in the order in which they were queued. Finished ones stay until they are dropped. */
export class UploadRecords {
  private readonly records = new Map<string, UploadRecord>()

  add(options: TypedOptions): UploadRecord {
    const record = createUpload(options)
    this.records.set(record.uploadId, record)
    return record
  }

  get(uploadId: string): UploadRecord | undefined {
    return this.records.get(uploadId)
  }

  delete(uploadId: string): void {
    this.records.delete(uploadId)
  }

  all(): UploadRecord[] {
    return [...this.records.values()]
  }

  getBatch({ type, entityId }: BatchKey): UploadRecord[] {
    return this.all().filter((record) => record.type === type && record.entityId === entityId)
  }

  /** `caller` is named in the errors. */
  findBatch(caller: string, { uploadId, entityId, type }: BatchOptions): UploadRecord[] {
    const fail = (problem: string) => {
      const given = `uploadId=${uploadId} entityId=${entityId} type=${type}`
      return new Error(`${caller}: Options entityId and type ${problem}, ${given}`)
    }
    if (!uploadId) {
      if (!entityId || !type) throw fail('are required if uploadId is not specified')
      return this.getBatch({ entityId, type })
    }
    if (entityId || type) throw fail('cannot be set if uploadId is specified')
    const record = this.records.get(uploadId)
    return record ? this.getBatch(record) : []
  }
}
