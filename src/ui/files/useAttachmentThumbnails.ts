import type { TaskModel } from '../../models/tasks/TaskModel'

export interface AttachmentThumbnail {
  thumbnailUrl?: string | null
  filename: string | null
  /** Null until the service has signed the address. */
  signedThumbnailUrl: string | null
}

/** By attachment id. */
export type AttachmentThumbnails = Readonly<Record<string, AttachmentThumbnail>>

/** The small pictures of a task's attachments, which follow its changes. */
export function useAttachmentThumbnails(_task: TaskModel | null): AttachmentThumbnails {
  return {}
}
