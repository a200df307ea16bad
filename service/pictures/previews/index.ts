import type { DocumentRecord, DocumentType } from '../../entities/records'
import type { Store } from '../../store/Store'
import { drawPicture } from '../draw'
import { arrangeBoard } from './board'
import { type Box, fitBoxes } from './fitBoxes'
import { arrangeMap } from './map'
import { arrangeWhiteboard } from './whiteboard'

const arrange: Record<DocumentType, (store: Store, id: string) => Box[]> = {
  PROJECT: arrangeBoard,
  PAPER: arrangeMap,
  PROJECT_BOARD: arrangeWhiteboard,
}

/** A small picture of what is in a document. */
export function drawPreview(store: Store, type: DocumentType, document: DocumentRecord): Buffer {
  const boxes = arrange[type](store, document._id)
  const background = document.dark ? '#3a3a3c' : type === 'PROJECT' ? '#f3f6f9' : '#ffffff'
  return drawPicture(
    boxes.length > 0 ? fitBoxes(boxes, background) : [[0, 0, 480, 300, 0, background]],
  )
}
