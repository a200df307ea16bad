import { ServerTime } from '../../basics/serverTime'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { log } from '../../log'
import type { UserModel } from '../people/UserModel'
import type { UserAttributes } from '../people/userAttributes'
import type { DocumentModel } from './DocumentModel'
import type { DocumentKind } from './documentKinds'

type SettingsAttribute = DocumentKind['openedAttribute']

type SettingsOf<Name extends SettingsAttribute> = NonNullable<UserAttributes[Name]>[string]

/** The user's own state of a document, where they have any. */
export function getDocumentSettings<Name extends SettingsAttribute>(
  user: UserModel,
  attribute: Name,
  documentId: string,
): SettingsOf<Name> | undefined {
  const settings = user.get(attribute)
  if (!settings) log(`User: no ${attribute}`, documentId)
  return settings?.[documentId] as SettingsOf<Name> | undefined
}

export function setLastSeenProjectFeedItemId(
  user: UserModel,
  entityManager: EntityManager,
  projectId: string,
  feedItemId: string,
): void {
  const patches = new PatchBuilder<UserAttributes>()
    .updateByKey('projectSettings2', projectId, 'lastSeenProjectFeedItemId', feedItemId)
    .getPatches()
  entityManager.updateEntity({ entity: user, patches })
}

/** `null` follows the theme of the user's account. */
export function setProjectTheme(
  user: UserModel,
  entityManager: EntityManager,
  projectId: string,
  theme: string | null,
): void {
  const patches = new PatchBuilder<UserAttributes>()
    .updateByKey('projectSettings2', projectId, 'theme', theme)
    .getPatches()
  entityManager.updateEntity({ entity: user, patches })
}

/** Whether the user sees on the branches of a mind map who has made them. */
export function setShowCreatorAvatars(
  user: UserModel,
  entityManager: EntityManager,
  paperId: string,
  isShown: boolean,
): void {
  const patches = new PatchBuilder<UserAttributes>()
    .updateByKey('paperSettings2', paperId, 'showCreatorAvatars', isShown)
    .getPatches()
  entityManager.updateEntity({ entity: user, patches })
}

/** Puts a document first among those that the user opened last. The builder may hold what goes with it. */
export function noteOpening(
  entityManager: EntityManager,
  attribute: SettingsAttribute,
  documentId: string,
  patchBuilder = new PatchBuilder<UserAttributes>(),
): void {
  const { user } = entityManager
  if (!user) return
  patchBuilder.updateByKey(attribute, documentId, 'lastOpenedAt', ServerTime.timestamp())
  entityManager.updateEntity({ entity: user, patches: patchBuilder.getPatches() })
}

/** Where the public documents of a type stand that the user opened without being a member. */
export const PUBLIC_DOCUMENTS = {
  PAPER: { attribute: 'publicPapers', idName: 'paperId' },
  PROJECT: { attribute: 'publicProjects', idName: 'projectId' },
  PROJECT_BOARD: { attribute: 'publicProjectBoards', idName: 'projectBoardId' },
} as const

function getPublicDocuments(entityType: string | null) {
  if (entityType && Object.hasOwn(PUBLIC_DOCUMENTS, entityType)) {
    return PUBLIC_DOCUMENTS[entityType as keyof typeof PUBLIC_DOCUMENTS]
  }
  throw new Error(`Unxpected entity type. entityType=${entityType}.`)
}

export type PublicDocument = { addedAt: string } & Record<string, string>

export type DocumentReference = { entityType: string | null; entityId: string }

export function findPublicDocument(
  user: UserModel,
  { entityType, entityId }: DocumentReference,
): PublicDocument | undefined {
  const { attribute, idName } = getPublicDocuments(entityType)
  const documents: readonly PublicDocument[] = user.get(attribute) ?? []
  return documents.find((document) => document[idName] === entityId)
}

export type PublicDocumentOptions = {
  patchBuilder: PatchBuilder<UserAttributes>
  entity: DocumentModel
}

/** Remembers a public document that the user opens; the caller sends what the builder gets. */
export function maybeAddPublicDocument(
  user: UserModel,
  { patchBuilder, entity }: PublicDocumentOptions,
): void {
  const { attribute, idName } = getPublicDocuments(entity.entityType)
  const reference = { entityType: entity.entityType, entityId: entity.id }
  if (!entity.isPublic() || entity.isUserMember(user.id)) return
  if (findPublicDocument(user, reference)) return
  const match = { [idName]: entity.id }
  const document = { ...match, addedAt: ServerTime.timestamp() } as PublicDocument
  patchBuilder.add(attribute, document as never, match)
}
