import type { Api } from '../../api/Api'
import { readError } from '../../api/errorBody'
import type { ApiResponse, RequestHandle } from '../../api/types'
import { log } from '../../log'
import { sendFile } from '../../platform/fileTransfer'
import type { UploadRecord } from './types'
import { getFileContentType, getFileUri } from './uploadFile'
import { type UploadStatus, uploadStatuses, uploadTypes } from './uploadTypes'

const LONGEST_SILENCE = 60_000

const PUBLIC_TYPES: readonly string[] = [uploadTypes.COVER_IMAGE, uploadTypes.DISCUSSION_AVATAR]

interface RunEvents {
  /** The record has changed. */
  onProgress(): void
  onEnd(): void
}

/**
 * The way of one file into the file store: the service names an address, then the file goes there.
 * What becomes of it stands in the record. A step that is aborted ends without an event.
 */
export class UploadRun implements RequestHandle {
  private step: RequestHandle
  private isAborted = false

  constructor(
    private readonly api: Api,
    private readonly record: UploadRecord,
    private readonly events: RunEvents,
  ) {
    record.status = uploadStatuses.UPLOADING
    this.step = this.requestLocation()
  }

  abort(): void {
    this.isAborted = true
    this.step.abort()
  }

  private requestLocation(): RequestHandle {
    const { api, record } = this
    const description = {
      filename: record.filename,
      filesize: record.file.size,
      contentType: getFileContentType(record.file),
      ...(PUBLIC_TYPES.includes(record.type) && { public: true }),
    }
    const onAnswer = (response: ApiResponse) => this.onLocation(response)
    return record.type === uploadTypes.DATABASE_DUMP
      ? api.getDatabaseDumpLocation(description, onAnswer)
      : api.getUploadLocation(description, onAnswer)
  }

  private onLocation(response: ApiResponse): void {
    const { record } = this
    if (this.isAborted) {
      log('UPLOAD: Cancelled before its location came', record.uploadId)
      return
    }
    const { location, isTooLarge, uploadByteLimit } = readLocation(response)
    if (location) {
      Object.assign(record, location)
      this.transfer(location.authorizedUrl)
    } else if (isTooLarge) {
      this.fail(uploadStatuses.FILESIZE_TOO_LARGE, uploadByteLimit)
    } else {
      this.fail()
    }
  }

  private transfer(url: string): void {
    const { file } = this.record
    const transfer = {
      url,
      // In a browser the file may be the picked object itself.
      file: getFileUri(file) ?? (file as unknown as Blob),
      contentType: getFileContentType(file),
      size: file.size,
      longestSilence: LONGEST_SILENCE,
    }
    this.step = sendFile(transfer, {
      onProgress: (loaded, total) => this.progress(loaded, total),
      onEnd: (status) => this.onSent(status),
    })
    this.progress(0, file.size)
  }

  private progress(loaded: number, total: number): void {
    const { record } = this
    record.progress = total > 0 ? loaded / total : 0
    record.percentComplete = record.progress * 100
    record.loadedSize = loaded
    record.status = uploadStatuses.UPLOADING
    this.events.onProgress()
  }

  private onSent(status: number): void {
    if (status === 0) {
      this.fail()
      return
    }
    this.record.status = uploadStatuses.DONE
    this.events.onProgress()
    if (status === 200) this.events.onEnd()
    else this.fail()
  }

  private fail(status: UploadStatus = uploadStatuses.FAILED, uploadByteLimit?: number): void {
    Object.assign(this.record, { progress: 0, status, uploadByteLimit })
    this.events.onProgress()
    this.events.onEnd()
  }
}

interface LocationAnswer {
  location?: { authorizedUrl: string; url: string }
  isTooLarge?: boolean
  uploadByteLimit?: number
}

/** An answer that lacks one of the two addresses is as good as none. */
function readLocation(response: ApiResponse): LocationAnswer {
  const { authorizedUrl, url } = (response.body ?? {}) as Record<string, unknown>
  if (response.status === 200 && typeof authorizedUrl === 'string' && typeof url === 'string') {
    return { location: { authorizedUrl, url } }
  }
  const error = readError(response)
  return error?.code === 'FILESIZE_TOO_LARGE'
    ? { isTooLarge: true, uploadByteLimit: error.uploadByteLimit }
    : {}
}
