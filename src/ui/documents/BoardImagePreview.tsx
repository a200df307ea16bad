import { memo } from 'react'
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
} from 'react-native'
import mindMapPicture from '../../../assets/home/home-mindmaps-mobile.png'
import whiteboardPicture from '../../../assets/home/home-whiteboards-mobile.png'
import taskBoardPicture from '../../../assets/home/task-boards.png'
import type { DocumentModel } from '../../models/documents/DocumentModel'
import type { DocumentType } from '../../models/documents/documentKinds'
import { AppPicture } from '../kit/AppPicture'
import { useBoardPicture } from './useBoardPicture'

const placeholders: Partial<Record<string, ImageSourcePropType>> = {
  PROJECT: taskBoardPicture,
  PAPER: mindMapPicture,
  PROJECT_BOARD: whiteboardPicture,
} satisfies Record<DocumentType, ImageSourcePropType>

interface BoardImagePreviewProps {
  board?: DocumentModel | null
  blurImage?: boolean
  /** Whose picture stands in where there is no board. */
  fallbackEntityType?: string
  style?: StyleProp<ImageStyle>
}

/** What a board looks like, or a drawing of its kind. */
export const BoardImagePreview = memo(function BoardImagePreview({
  board,
  blurImage = false,
  fallbackEntityType,
  style,
}: BoardImagePreviewProps) {
  const picture = useBoardPicture(board)
  const placeholder = placeholders[board?.entityType ?? fallbackEntityType ?? '']
  const source = picture ? { uri: picture } : placeholder
  const look = [styles.picture, style]
  if (blurImage) return <Image source={source} blurRadius={25} aria-hidden style={look} />
  return <AppPicture source={source} style={look} />
})

const styles = StyleSheet.create({
  picture: { width: 160, height: 90, flexGrow: 1, flexShrink: 0 },
})
