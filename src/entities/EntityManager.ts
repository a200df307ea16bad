import type { Api } from '../api/Api'
import type { AuthApi } from '../api/AuthApi'
import type { EvernoteApi } from '../api/EvernoteApi'
import type { GoogleApi } from '../api/GoogleApi'
import type { Service } from '../api/Service'
import type { SnsApi } from '../api/SnsApi'
import type { RequestHandle } from '../api/types'
import { log } from '../log'
import type { ProjectModel } from '../models/boards/ProjectModel'
import type { DiscussionModel } from '../models/chats/DiscussionModel'
import type { CollectionOf, ModelOf } from '../models/collections'
import type { PaperModel } from '../models/maps/PaperModel'
import type { UserModel } from '../models/people/UserModel'
import type { ProjectBoardModel } from '../models/whiteboards/ProjectBoardModel'
import type { OutboundMessageManager } from '../sync/OutboundMessageManager'
import type { AnyCollection } from './BaseCollection'
import type { BaseModel, EntityAttributes } from './BaseModel'
import * as batches from './batches'
import * as changes from './changes'
import { countdown } from './countdown'
import { loadEntitiesFromDatabase } from './databaseLoading'
import { type EntityType, EntityTypes, TypesLabel } from './EntityTypes'
import * as databases from './entityDatabases'
import { findInPayload, getEntityMappings, mapEntityTypeToPlural } from './entityMappings'
import * as loadedMarks from './loadedMarks'
import * as loading from './loading'
import { orderGroupEntities } from './orderGroupEntities'
import { type AnyPatchBuilder, PatchBuilder } from './PatchBuilder'
import * as relatedEntities from './relatedEntities'
import * as retrieving from './retrieving'
import { type EntityDatabase, WriteQueue } from './WriteQueue'

export type { EntityPayload } from './entityMappings'

type Callback = () => void

type ManagerOptions = { service: Service; outboundMessageManager: OutboundMessageManager }

type BuildOptions = {
  entityType: EntityType
  collection: AnyCollection
  attributes: Record<string, unknown>
}

type Loadable = loadedMarks.LoadableModel

const nothing = () => {}

/**
 * The one store of all entities of the signed-in user, and the only way by which anything changes
 * them. It only holds the state; what it can do stands in the modules beside it.
 */
export class EntityManager {
  static readonly Types = EntityTypes
  static readonly TypesLabel = TypesLabel

  readonly service: Service
  readonly outboundMessageManager: OutboundMessageManager
  readonly collections: Partial<Record<EntityType, AnyCollection>> = {}
  readonly databases: Partial<Record<EntityType, EntityDatabase>> = {}
  readonly databaseQueue = new WriteQueue((type) => this.databases[type])
  readonly batches: batches.Batches = new Map()

  /** The signed-in user; there is none before the first load has ended. */
  user: UserModel | null = null

  /** Goes up when all data are replaced by newer ones: answers on their way may be older. */
  reloads = 0

  constructor({ service, outboundMessageManager }: ManagerOptions) {
    this.service = service
    this.outboundMessageManager = outboundMessageManager
  }

  addCollection<Type extends EntityType>(type: Type, collection: CollectionOf<Type>): void {
    if (this.collections[type]) {
      throw new Error(`Collection entityType=${type} already registered`)
    }
    this.collections[type] = collection as AnyCollection
  }

  hasCollection(type: EntityType): boolean {
    return this.collections[type] !== undefined
  }

  /** Every type has its collection from the set-up on, so callers needn't ask whether it is there. */
  getCollection<Type extends EntityType>(type: Type): CollectionOf<Type> {
    const collection = this.collections[type]
    if (!collection) log('EM: Collection not found', type)
    return collection as CollectionOf<Type>
  }

  getCollectionKeys(): EntityType[] {
    return Object.keys(this.collections) as EntityType[]
  }

  attributesToModel(options: BuildOptions): BaseModel {
    return options.collection.build(options.attributes)
  }

  getUser(): UserModel | null {
    return this.user
  }

  createPatchBuilder(): AnyPatchBuilder {
    return new PatchBuilder<EntityAttributes>()
  }

  getAPI(): Api {
    return this.service.api()
  }

  getAuth(): AuthApi {
    return this.service.auth()
  }

  getGoogle(): GoogleApi {
    return this.service.google()
  }

  getEvernote(): EvernoteApi {
    return this.service.evernote()
  }

  getSns(): SnsApi {
    return this.service.sns()
  }

  getAuthToken(): string | null {
    return this.service.authToken
  }

  // Local changes

  /** Gives the model that the collection holds, or in an open batch the number of its changes. */
  addEntity(options: changes.AddOptions<EntityType> & { batchId: string }): number | BaseModel
  addEntity<Type extends EntityType>(options: changes.AddOptions<Type>): ModelOf<Type>
  addEntity(options: changes.AddOptions<EntityType>): number | BaseModel {
    return changes.addEntity(this, options)
  }

  updateEntity(options: changes.UpdateOptions): number | undefined {
    return changes.updateEntity(this, options)
  }

  queueCustomMessage(options: changes.CustomMessage): void {
    changes.queueCustomMessage(this, options)
  }

  beginBatch(): string {
    return batches.beginBatch(this)
  }

  addBatchItemOrRollback<T>(options: { batchId: string; addItem: () => T }): T | false {
    return batches.addBatchItemOrRollback(this, options)
  }

  rollbackBatch(batchId: string): void {
    batches.rollbackBatch(this, batchId)
  }

  commitBatch(options: { batchId: string; persistToDbCallback?: Callback }): void {
    batches.commitBatch(this, options)
  }

  // Databases

  setupDatabases(callback: Callback): void {
    databases.setupDatabases(this, callback)
  }

  addDatabase(type: EntityType, callback: Callback): void {
    databases.addDatabase(this, type, callback)
  }

  emptyEntityDatabases(callback: Callback): void {
    databases.emptyEntityDatabases(this, callback)
  }

  emptyDatabase(type: EntityType, callback: Callback): void {
    databases.emptyDatabase(this, type, callback)
  }

  updateEntityInDB(
    type: EntityType,
    attributes: EntityAttributes,
    options?: databases.WriteOptions,
  ): void {
    databases.updateEntityInDB(this, type, attributes, options)
  }

  updateEntitiesInDB(
    type: EntityType,
    list: EntityAttributes[],
    options?: databases.WriteOptions,
  ): void {
    databases.updateEntitiesInDB(this, type, list, options)
  }

  removeEntitiesFromDB(type: EntityType, ids: string[], callback?: Callback): void {
    databases.removeEntitiesFromDB(this, type, ids, callback)
  }

  processDatabaseQueue(): void {
    this.databaseQueue.process()
  }

  /**
   * Ends the work with the databases: what waits is dropped, and so is what a late answer of the
   * server would still write. The files may belong to the next user by then.
   */
  resetDatabaseQueue(): void {
    for (const type of this.getCollectionKeys()) delete this.databases[type]
    this.databaseQueue.reset()
  }

  printEntitiesFromDatabase(types: EntityType[], callback: Callback): void {
    databases.printEntitiesFromDatabase(this, types, callback)
  }

  createCompoundPersistToDbCallback(options: {
    persistToDbCallback?: Callback
    persistToDbCallbackCount: number
  }): Callback {
    return countdown(options.persistToDbCallbackCount, options.persistToDbCallback)
  }

  // Loading

  getEntityMappings = getEntityMappings

  mapEntityTypeToPlural = mapEntityTypeToPlural

  findInPayload = findInPayload

  orderGroupEntities = (list: EntityAttributes[]) => orderGroupEntities(list)

  loadEntities(options: loading.LoadOptions): void {
    loading.loadEntities(this, options)
  }

  updateEntities(options: loading.ReplaceOptions): void {
    loading.updateEntities(this, options)
  }

  loadEntitiesFromDatabase(callback: Callback): void {
    loadEntitiesFromDatabase(this, callback)
  }

  retrieveEntity<Type extends EntityType>(
    options: retrieving.RetrieveOptions<Type>,
  ): RequestHandle | undefined
  retrieveEntity(options: retrieving.RetrieveOptions): RequestHandle | undefined {
    return retrieving.retrieveEntity(this, options)
  }

  retrieveEntityAsync<Type extends EntityType>(
    options: retrieving.RetrieveAsyncOptions<Type>,
  ): Promise<ModelOf<Type>> {
    return retrieving.retrieveEntityAsync(this, options)
  }

  setProjectLoaded(project: Loadable, persist: boolean, callback: Callback = nothing): void {
    log('EM: setProjectLoaded', project.id)
    loadedMarks.setLoaded('loadedProjectIds', project, persist, callback)
  }

  setPaperLoaded(paper: Loadable, persist: boolean, callback: Callback = nothing): void {
    log('EM: setPaperLoaded', paper.id)
    loadedMarks.setLoaded('loadedPaperIds', paper, persist, callback)
  }

  setProjectBoardLoaded(
    projectBoard: Loadable,
    persist: boolean,
    callback: Callback = nothing,
  ): void {
    log('EM: setProjectBoardLoaded', projectBoard.id)
    loadedMarks.setLoaded('loadedProjectBoardIds', projectBoard, persist, callback)
  }

  /** `date` is that of the oldest message fetched so far. */
  setDiscussionLoaded(
    discussion: DiscussionModel,
    date: string,
    persist: boolean,
    callback: Callback = nothing,
  ): void {
    log('EM: setDiscussionLoaded', discussion.id, date)
    discussion.lastDiscussionMessageCreatedAt = date
    if (persist) loadedMarks.storeDiscussionDate(discussion.id, date, callback)
    else callback()
  }

  setProjectNotLoaded(id: string): void {
    loadedMarks.setNotLoaded('loadedProjectIds', id)
  }

  setPaperNotLoaded(id: string): void {
    loadedMarks.setNotLoaded('loadedPaperIds', id)
  }

  setProjectBoardNotLoaded(id: string): void {
    loadedMarks.setNotLoaded('loadedProjectBoardIds', id)
  }

  setDiscussionNotLoaded(id: string): void {
    loadedMarks.forgetDiscussionDate(id)
  }

  // What leaves together with a document or a task

  removeProjectRelatedEntities(project: ProjectModel): void {
    relatedEntities.removeProjectRelatedEntities(this, project)
  }

  updateLinkedEntityTasks(project: ProjectModel): void {
    relatedEntities.updateLinkedEntityTasks(this, project)
  }

  removeProjectBoardRelatedEntities(projectBoard: ProjectBoardModel): void {
    relatedEntities.removeProjectBoardRelatedEntities(this, projectBoard)
  }

  removePaperRelatedEntities(paper: PaperModel): void {
    relatedEntities.removePaperRelatedEntities(this, paper)
  }

  removeDiscussionRelatedEntities(discussion: DiscussionModel): void {
    relatedEntities.removeDiscussionRelatedEntities(this, discussion)
  }

  removeTaskRelatedEntities(tasks: relatedEntities.RemovedTasks, callback?: Callback): void {
    relatedEntities.removeTaskRelatedEntities(this, tasks, callback)
  }

  removeAttachmentFromEntity(entity: BaseModel, attachment: { _id: string }): void {
    relatedEntities.removeAttachmentFromEntity(this, entity, attachment)
  }
}
