import type { DocumentModel } from '../../models/documents/DocumentModel'

/** A task board, a mind map or a whiteboard. */
export type Board = DocumentModel

export type BoardType = 'PROJECT' | 'PAPER' | 'PROJECT_BOARD'
