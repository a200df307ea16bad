import type { UserModel } from '../../models/UserModel'
import type { Navigation } from '../../ui/kit/navigation'
import type { UploadManager } from '../../ui/upload/UploadManager'

interface SharingHandlerProps {
  user: UserModel | null
  getNavigation: () => Navigation | null
  uploadManager?: UploadManager
}

export function SharingHandler(_: SharingHandlerProps) {
  return null
}
