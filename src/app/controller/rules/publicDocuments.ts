import type { UserModel } from '../../../models/people/UserModel'
import type { Controller } from '../Controller'
import { deleteLocally } from './localChanges'
import { subtract } from './subtract'

export function onChangeUserPublicPapers(controller: Controller, user: UserModel): void {
  const getId = ({ paperId }: { paperId: string }) => paperId
  const closed = subtract(user.previous('publicPapers'), user.get('publicPapers'), getId)
  takeAway(controller, user, 'PAPER', closed.map(getId))
}

export function onChangeUserPublicProjects(controller: Controller, user: UserModel): void {
  const getId = ({ projectId }: { projectId: string }) => projectId
  const closed = subtract(user.previous('publicProjects'), user.get('publicProjects'), getId)
  takeAway(controller, user, 'PROJECT', closed.map(getId))
}

export function onChangeUserPublicProjectBoards(controller: Controller, user: UserModel): void {
  const getId = ({ projectBoardId }: { projectBoardId: string }) => projectBoardId
  const lists = [user.previous('publicProjectBoards'), user.get('publicProjectBoards')] as const
  takeAway(controller, user, 'PROJECT_BOARD', subtract(...lists, getId).map(getId))
}

/** Public documents that the user visited and has no access to any more; members keep theirs. */
function takeAway(
  controller: Controller,
  { id: userId }: UserModel,
  type: 'PAPER' | 'PROJECT' | 'PROJECT_BOARD',
  ids: string[],
): void {
  if (userId !== controller.getUser()?.id) return
  const documents = controller.entityManager?.getCollection(type)
  for (const id of ids) {
    const document = documents?.get(id)
    if (document && !document.isUserMember(userId)) deleteLocally(controller, document)
  }
}
