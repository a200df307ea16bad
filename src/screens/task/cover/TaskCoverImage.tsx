import { memo } from 'react'
import type { UploadManager } from '../../../ui/upload/UploadManager'
import type { SectionProps } from '../info/sectionProps'

export const TaskCoverImage = memo(
  (_props: SectionProps & { uploadManager?: UploadManager }) => null,
)
