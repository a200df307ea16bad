import type { DocumentModel } from '../../models/documents/DocumentModel'
import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'

/** The task board that belongs to a document. Only members of the document are to open it. */
export function useLinkedBoard(document: DocumentModel): {
  linkedBoard?: DocumentModel
  isMember: boolean
} {
  const entityManager = useEntityManager()
  const projects = entityManager.getCollection('PROJECT')
  const linkedBoard = useEntityValue(projects, 'add remove change:parentBoardId', () =>
    projects.getByParentBoardId(document.id),
  )
  return { linkedBoard, isMember: !!document.isUserMember(entityManager.user?.id ?? '') }
}
