import type { Api } from '../api/Api'
import { ServerTime } from '../api/serverTime'
import { DocumentDatabase } from '../app/documentDb'
import { EventBus } from '../app/eventBus'
import { log, logError } from '../app/log'
import { runCallback } from '../app/runCallback'
import { Store } from '../app/store'
import {
  isSignOfLife,
  type ProcessedCallback,
  type QueuedMessage,
  type SyncMessage,
} from './messages'
import { OutboundQueue } from './OutboundQueue'
import { SendLoop } from './SendLoop'
import { inOrderOfMaking, type StoredMessage } from './storedMessages'

type Finished = (error?: Error | null) => void

interface QueueItem {
  message: SyncMessage
  processedCallback?: ProcessedCallback
}

const FOLLOW_UP_DELAY = 1000

/** How long after a failed write of the queue file the next attempt follows. */
const REWRITE_DELAY = 5000

/**
 * The one queue through which the user's changes reach the server. A message stays in its file
 * until the server acknowledges it; what could not be sent is sent again, also after a restart.
 */
export class OutboundMessageManager {
  /** Whether the queue is started. */
  processQueue = false
  user: { id: string } | null = null
  database: DocumentDatabase<StoredMessage> | null = null
  /** What to run when a message is acknowledged, by its id. Lost at a restart. */
  readonly messageProcessedCallbacks = new Map<string, ProcessedCallback | undefined>()
  private readonly queue = new OutboundQueue()
  /** The ids of messages that are in memory only, because the disk was full. */
  private readonly unstored = new Set<string>()
  /** The ids of messages that the file still holds, for the same reason. */
  private readonly unremoved = new Set<string>()
  private readonly sentEarlier = new Set<string>()
  private releaseMark: (() => void) | null = null
  private rewriteTimer: ReturnType<typeof setTimeout> | undefined
  private isClosed = false
  private readonly loop: SendLoop

  constructor({ api }: { api: Pick<Api, 'sync'> }) {
    if (!api) throw new Error('api is required')
    this.loop = new SendLoop({
      api,
      getUnsent: () => (this.user ? this.queue.unsentOf(this.user.id) : []),
      isQueued: (id) => this.queue.get(id) !== null,
      onAccepted: (messages) => this.markSent(messages),
      onRefused: (message) => this.dropRefused(message),
      onTooLarge: (message) => this.setAside(message),
      onEnd: (reason) => this.onLoopEnd(reason),
    })
  }

  get isSyncing(): boolean {
    return this.loop.isSyncing
  }

  /** All queued messages of all users, sent ones included, oldest first. */
  get messageQueue(): QueuedMessage[] {
    return this.queue.toArray()
  }

  setupDatabase(done: Finished): void {
    const database = new DocumentDatabase<StoredMessage>('OUTBOUND_MESSAGES.db')
    this.database = database
    database.load((loadError) => {
      if (loadError) {
        logError('OMM: failed loading DB', loadError)
        done(loadError)
        return
      }
      log('OMM: loaded DB')
      database.findAll((error, documents) => {
        if (!error) for (const message of inOrderOfMaking(documents)) this.takeStored(message)
        done(error)
      })
    })
  }

  /** Removes the signed-in user's messages from the file; those in memory stay. */
  emptyDatabase(done: Finished): void {
    const { id } = this.requireUser('OMM: unable empty database, user not set')
    const { database } = this
    log('OMM: emptying database')
    this.unstored.clear()
    this.unremoved.clear()
    clearTimeout(this.rewriteTimer)
    if (!database) {
      done()
      return
    }
    database.findAll((readError, documents) => {
      const own = (documents ?? []).filter(({ userId }) => userId === id).map(({ _id }) => _id)
      database.remove(own, (error, removed) => {
        log('OMM: cleaned DB', removed)
        if (!readError && !error) this.lowerMark()
        database.compact(() => done())
      })
    })
  }

  setUser(user: { id: string }): void {
    this.user = user
  }

  start(): void {
    if (this.processQueue) return
    if (!this.user) {
      log('OMM: unable to start sync, user not set.')
      return
    }
    log('OMM: starting queue')
    this.processQueue = true
    this.syncMessages()
  }

  /** Ends the use of the queue. Its file gets what it lacks now or never: the next queue owns it. */
  close(): void {
    this.stop()
    this.isClosed = true
    if (this.unstored.size + this.unremoved.size > 0) this.storeMessages([])
  }

  stop(): void {
    if (!this.processQueue) return
    log('OMM: stopping queue')
    this.processQueue = false
    this.loop.abort()
  }

  isRunning(): boolean {
    return this.processQueue
  }

  /** Without those that are too large to be sent, and without what waits for them. */
  countUnsentMessages(userId: string): number {
    return this.queue.countUnsent(userId)
  }

  /** Whether the user would miss something that is in this queue only. */
  hasUndeliveredChanges(userId: string): boolean {
    return this.queue.undeliveredOf(userId).some((message) => !isSignOfLife(message))
  }

  getUnsentMessagesForUser(userId: string): QueuedMessage[] {
    return this.queue.unsentOf(userId)
  }

  queueMessage(message: SyncMessage, processedCallback?: ProcessedCallback, syncNow = true): void {
    this.add([{ message, processedCallback }])
    if (syncNow) this.syncMessages()
  }

  queueMessages(items: QueueItem[]): void {
    this.add(items)
    this.syncMessages()
  }

  getMessage(id: string): QueuedMessage | null {
    return this.queue.get(id)
  }

  /** The signed-in user's updates of an entity that the server hasn't put in order yet. */
  getPendingUpdates(entityId: string): QueuedMessage[] {
    const isOwnUpdate = ({ type, userId }: QueuedMessage) =>
      type === 'UPDATE_ENTITY' && userId === this.user?.id
    return this.queue.pending.get(entityId).filter(isOwnUpdate)
  }

  /** The same, with the layouts that have moved the entity. */
  getPendingChanges(entityId: string): QueuedMessage[] {
    const isOwnChange = ({ type, userId }: QueuedMessage) =>
      type !== 'CREATE_ENTITY' && userId === this.user?.id
    return this.queue.pending.get(entityId).filter(isOwnChange)
  }

  /** Whether the server may not know the entity yet, since the user has only just made it. */
  isNew(entityId: string): boolean {
    const isOwnCreation = ({ type, userId }: QueuedMessage) =>
      type === 'CREATE_ENTITY' && userId === this.user?.id
    return this.queue.pending.get(entityId).some(isOwnCreation)
  }

  isPending(message: QueuedMessage): boolean {
    return this.queue.pending.has(message)
  }

  /** The server has sent the change back: it now stands in the order of everybody's changes. */
  confirmChange(id: string): void {
    const message = this.queue.get(id)
    if (message) this.queue.pending.remove(message)
  }

  getMessageProcessedCallback(id: string): ProcessedCallback | undefined {
    return this.messageProcessedCallbacks.get(id)
  }

  removeMessage(id: string): void {
    const message = this.queue.remove(id)
    if (!message) return
    log('OMM: going to remove message from outgoing message queue', id, message.type)
    this.messageProcessedCallbacks.delete(id)
    this.removeStored([id])
  }

  /** Whether the server had accepted the message before the app was started. */
  wasSentEarlier(id: string): boolean {
    return this.sentEarlier.has(id)
  }

  getMessageIndex(id: string): number | null {
    const index = this.messageQueue.findIndex(({ _id }) => _id === id)
    return index === -1 ? null : index
  }

  /** Sends what the user's changes have left unsent, unless the queue is stopped or sending. */
  syncMessages(): void {
    const { id } = this.requireUser('OMM: unable to sync messages, user not set')
    const { isSyncing, processQueue } = this
    log('OMM:syncMessages:', isSyncing, processQueue, id)
    if (!processQueue || isSyncing) {
      log(
        'OMM:syncMessages: cannot sync as sync in progress or queue is stopped.',
        this.queue.countUnsent(id),
        processQueue,
        isSyncing,
      )
      this.stopCurrentDoSyncLoop()
      return
    }
    const batch = this.loop.getBatch()
    if (batch.length === 0) return
    log('OMM:syncMessages: messages', batch.length)
    this.loop.start(batch)
  }

  /** Ends the running send now, or after its answer; what is unsent then goes in one new batch. */
  stopCurrentDoSyncLoop(): void {
    this.loop.stopCurrentDoSyncLoop()
  }

  clearSyncRetryTimeout(): void {
    this.loop.clearSyncRetryTimeout()
  }

  private requireUser(failure: string): { id: string } {
    if (!this.user) throw new Error(failure)
    return this.user
  }

  /** One write for all of them, so that changes made together survive together. */
  private add(items: QueueItem[]): void {
    const messages = items.map(({ message, processedCallback }) => {
      const user = this.requireUser(`OMM: unable to queue message, user not set: ${message._id}`)
      this.messageProcessedCallbacks.set(message._id, processedCallback)
      const queued = Object.assign(message, { sent: false, userId: user.id })
      this.queue.add(queued)
      return queued
    })
    this.storeMessages(messages)
    // The user has made it shorter, say.
    const overwritten = messages.flatMap((message) => this.queue.getOverwritten(message))
    for (const { _id } of overwritten) this.removeMessage(_id)
  }

  /**
   * What found no room on the disk is stored with the next message, or some seconds later. Until then
   * a crash would leave changes in the databases that nobody else ever gets, so the next start has to
   * load everything.
   */
  private storeMessages(messages: QueuedMessage[]): void {
    clearTimeout(this.rewriteTimer)
    const written = this.withUnstored(messages)
    this.unstored.clear()
    if (this.unremoved.size > 0) this.removeStored([...this.unremoved])
    this.database?.insertTogether(written, (error) => {
      if (error) {
        logError('OMM: failed storing messages', written.length, error)
        this.keepUnstored(written)
      } else if (this.unstored.size + this.unremoved.size === 0) {
        this.lowerMark()
      }
    })
  }

  private lowerMark(): void {
    this.releaseMark?.()
    this.releaseMark = null
  }

  /**
   * A full disk keeps what is over in the file. The next start would take it for a change that is still
   * on its way, and show it for ever, so it then loads everything too.
   */
  private removeStored(ids: string[]): void {
    this.database?.remove(ids, (error) => {
      for (const id of ids) {
        if (error) this.unremoved.add(id)
        else this.unremoved.delete(id)
      }
      if (error) this.writeLater()
    })
  }

  private takeStored(message: QueuedMessage): void {
    if (message.sent) this.sentEarlier.add(message._id)
    this.queue.add(message)
  }

  /** All from the first unstored message on: the order of the file is that in which they are sent. */
  private withUnstored(messages: QueuedMessage[]): QueuedMessage[] {
    if (this.unstored.size === 0) return messages
    const queued = this.messageQueue
    const first = queued.findIndex(({ _id }) => this.unstored.has(_id))
    return first === -1 ? messages : queued.slice(first)
  }

  private keepUnstored(messages: QueuedMessage[]): void {
    for (const { _id } of messages) this.unstored.add(_id)
    this.writeLater()
  }

  private writeLater(): void {
    this.releaseMark ??= Store.beginDbUpdate()
    clearTimeout(this.rewriteTimer)
    if (!this.isClosed) {
      this.rewriteTimer = setTimeout(() => this.storeMessages([]), REWRITE_DELAY)
    }
  }

  private markSent(messages: QueuedMessage[]): void {
    const sentAt = ServerTime.calculateServerTime()
    for (const { _id } of messages) {
      if (this.queue.markSent(_id, sentAt)) this.database?.update(_id, { sent: true, sentAt })
    }
  }

  private setAside(message: QueuedMessage): void {
    logError('OMM: too large to be sent', message.type, message.data.type, message._id)
    this.queue.setAside(message)
    const isObsolete = this.queue
      .undeliveredOf(message.userId)
      .some((each) => this.queue.getOverwritten(each).includes(message))
    if (isObsolete) this.removeMessage(message._id)
    else EventBus.trigger('outbound_message_manager/message:tooLarge', message)
  }

  private dropRefused({ _id, type, data }: QueuedMessage): void {
    const attributes = data.attributes as { _id?: string } | undefined
    logError('OMM: dropping a refused message', type, data.type, data.id ?? attributes?._id)
    runCallback('OMM', () => this.getMessageProcessedCallback(_id)?.(400))
    this.removeMessage(_id)
  }

  private onLoopEnd(reason: 'done' | 'signedOut'): void {
    if (reason === 'signedOut') this.processQueue = false
    if (this.user && this.countUnsentMessages(this.user.id) > 0) {
      log('OMM:syncMessages: queue not empty, syncing again')
      setTimeout(() => this.syncMessages(), FOLLOW_UP_DELAY)
    } else {
      EventBus.trigger('outbound_message_manager/sync:end')
    }
  }
}
