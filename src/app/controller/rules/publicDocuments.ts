import { PUBLIC_DOCUMENTS, type PublicDocument } from '../../../models/documents/userDocuments'
import type { UserModel } from '../../../models/people/UserModel'
import type { Controller } from '../Controller'
import { deleteLocally } from './localChanges'
import { subtract } from './subtract'

/** Takes away the public documents that the user visited and has no access to any more; members keep theirs. */
const createRule =
  (type: keyof typeof PUBLIC_DOCUMENTS) =>
  (controller: Controller, user: UserModel): void => {
    if (user.id !== controller.getUser()?.id) return
    const { attribute, idName } = PUBLIC_DOCUMENTS[type]
    const getId = (document: PublicDocument) => document[idName]
    const earlier: readonly PublicDocument[] | undefined = user.previous(attribute)
    const documents = controller.entityManager?.getCollection(type)
    for (const { [idName]: id } of subtract(earlier, user.get(attribute), getId)) {
      const document = documents?.get(id)
      if (document && !document.isUserMember(user.id)) deleteLocally(controller, document)
    }
  }

export const onChangeUserPublicPapers = createRule('PAPER')
export const onChangeUserPublicProjects = createRule('PROJECT')
export const onChangeUserPublicProjectBoards = createRule('PROJECT_BOARD')
