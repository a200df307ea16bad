/*
 * Turns each operation of the app into one HTTP request and hands the answer to the caller's done.
 * The methods build a route, choose the query or body, and leave the sending, the headers and the
 * retries to ApiCommon, whose request handle they return. Ids go into a route through the path
 * template, which escapes them, and pick limits what is taken from a caller's options. Wrong
 * arguments that a method checks itself throw at once, before there is a request. Failures of the
 * request itself arrive in done as a response with a status.
 */
import { EventBus } from '../basics/eventBus'
import { ServerTime } from '../basics/serverTime'
import { log } from '../log'
import type { SyncRequest } from '../sync/messages'
import { ApiCommon } from './ApiCommon'
import { getEntityResponsePath, getEntityUri } from './entityPaths'
import { path } from './path'
import { pick } from './pick'
import type { ApiResponse, Done, EndedSignIn, InitOptions, Query, RequestHandle } from './types'

/** Where a search looks: everywhere, or in one board, map or planner. */
type SearchScope = { type: string; id?: string } | null | undefined

/** What is to be uploaded. */
interface UploadDescription {
  filename: string
  filesize: number
  contentType: string
  public?: boolean
}

interface ThumbnailOptions {
  taskIds?: string[]
  paperItemIds?: string[]
  discussionIds?: string[]
  extraSizes?: string[]
}

/**
 * The order decides when several lists are given: with both taskIds and paperItemIds, the request
 * goes to tasks/thumbnail-urls.
 */
const THUMBNAIL_ROUTES = [
  ['taskIds', 'tasks'],
  ['paperItemIds', 'paper-items'],
  ['discussionIds', 'discussions'],
] as const

/**
 * The first failure goes straight to the caller, with no further attempts and no waiting between
 * them.
 */
const NO_RETRIES = { numberOfRetries: 0 }
/**
 * For calls whose caller deals with a failed answer itself, so the general handling must not react
 * to it as well.
 */
const OWN_ERRORS = { skipDefaultErrorHandling: true }

/** The client of the server that holds the users' data: one operation for each route. */
export class Api extends ApiCommon {
  /**
   * The static members pass on functions that live elsewhere, so whoever has this class can use
   * them without an instance.
   */
  static readonly getEntityUri = getEntityUri
  static readonly getEntityResponsePath = getEntityResponsePath
  static readonly calculateServerTime = ServerTime.calculateServerTime
  static readonly serverTimestamp = ServerTime.timestamp
  static readonly storeLocalServerTimeDifference = ServerTime.storeLocalServerTimeDifference

  /**
   * With this on, the event api:network is triggered for an answer before its done is called.
   */
  override readonly triggerNetworkEvents = true

  /** The numbered messages for this client, from `start` to `end` or to the newest. */
  getMessages({ start, end }: { start: number; end?: number }, done: Done): RequestHandle {
    // Refuses 0 as well as a missing value. It throws before anything is sent, so done is never
    // called.
    if (!start) throw new Error('start is required')
    const last = end || '[none]'
    log('API: getMessages start:end', start, last)
    // An `end` of 0 counts as none. Start 6 with end 9 asks for ?start=6&end=9, while start 120
    // alone leaves the range open.
    return this.get('/v2/messages', end ? { start, end } : { start }, (response) => {
      if (response.status === 404) {
        log('API: getMessages.done start:end', start, last)
        // Listeners hear of the gap before the caller does, so whatever they do about it has
        // happened when done runs.
        EventBus.trigger('api/messages/404', response)
      } else {
        // Other failures end here too and are logged with a count of 0.
        log('API: getMessages.done start:end:messageCount', start, last, countMessages(response))
      }
      // Runs for each status, 404 included, or the caller would wait for ever.
      done(response)
    })
  }

  /** Sent once: who measures how long the answer took mustn't count the failed attempts. */
  getServerTime(done: Done): RequestHandle {
    return this.get('/v2/time', {}, done, NO_RETRIES)
  }

  register(done: Done): RequestHandle {
    return this.post('/v2/client', null, done)
  }

  /** The client of an ended sign-in needs no messages any more. */
  unregister(endedSignIn: EndedSignIn, done: Done): RequestHandle {
    // Works with the token and client id that are passed in, because the current ones may be gone
    // or belong to a new sign-in. That is why the usual token header is left out.
    return this.delete('/v2/client', done, { endedSignIn, skipAuthTokenHeader: true })
  }

  init(opts: InitOptions, done: Done): RequestHandle {
    // Callers pass options that are not for the server, such as `update`. Only these four lists
    // reach the address.
    const query = pick(opts, ['projectIds', 'taskIds', 'paperIds', 'paperItemIds'])
    return this.get('/v2/init', query, done)
  }

  status(done: Done): RequestHandle {
    return this.get('/v2/status', {}, done)
  }

  getScheduledTasks(
    opts: {
      userId?: string
      taskAttribute?: 'startAt' | 'dueAt'
      assignedNobody?: boolean
      assignedAnybody?: boolean
      includeTasksWithoutProjects?: boolean
    },
    done: Done,
  ): RequestHandle {
    // A name that is missing from this list is silently not sent, so a new filter has to be added
    // both here and in the type.
    const query = pick(opts, [
      'userId',
      'taskAttribute',
      'assignedNobody',
      'assignedAnybody',
      'includeTasksWithoutProjects',
    ])
    return this.get('/v2/tasks/scheduled', query, done)
  }

  getZonedTasks(
    opts: { userId?: string; includeTasksWithoutProjects?: boolean },
    done: Done,
  ): RequestHandle {
    const query = pick(opts, ['userId', 'includeTasksWithoutProjects'])
    return this.get('/v2/tasks/zoned', query, done)
  }

  getPeopleTasks(params: Query | null | undefined, done: Done): RequestHandle {
    // Null and undefined both ask without any filter.
    return this.get('/v2/tasks/people', params ?? {}, done)
  }

  getPeopleArchivedTasks(params: Query, done: Done): RequestHandle {
    return this.get('/v2/tasks/people-archived', params, done, NO_RETRIES)
  }

  getArchivedTasks(params: Query, done: Done): RequestHandle {
    return this.get('/v2/tasks/archived', params, done)
  }

  getAllTasks(params: Query, done: Done): RequestHandle {
    return this.get('/v2/tasks/all', params, done)
  }

  getTasksByIds(taskIds: string[], done: Done): RequestHandle {
    // A list becomes a repeated parameter with brackets, as in taskIds[]=a&taskIds[]=b.
    return this.get('/v2/tasks', { taskIds }, done)
  }

  /** `start` is the position of the first hit wanted, 1 for the first page. */
  searchTasks(scope: SearchScope, query: string, start: number, done: Done): RequestHandle {
    // Only a project narrows the search. Any other scope, null included, also finds tasks outside
    // projects, and its id is ignored.
    const where =
      scope?.type === 'PROJECT' ? { projectId: scope.id } : { includeTasksWithoutProjects: true }
    // A planner adds its mark to the wide search: scope PLANNER sends both
    // includeTasksWithoutProjects=true and plannerTasks=true.
    const planner = scope?.type === 'PLANNER' ? { plannerTasks: true } : {}
    // The order of these keys is the order in the address, which the tests compare as text.
    const data = { query, start, ...where, ...planner }
    return this.get('/v2/tasks/search', data, done, NO_RETRIES)
  }

  getTaskFeedItems(
    opts: {
      taskId?: string
      projectId?: string
      lt?: string
      filter?: string | string[]
      userId?: string
    },
    done: Done,
  ): RequestHandle {
    const query = pick(opts, ['taskId', 'projectId', 'lt', 'filter', 'userId'])
    return this.get('/v2/task-feed-items', query, done)
  }

  getTaskFeedItemsByIds(taskFeedItemIds: string[], done: Done): RequestHandle {
    return this.get('/v2/task-feed-items-by-ids', { taskFeedItemIds }, done)
  }

  /** Signed thumbnail addresses of the attachments of tasks, else branches, else chats. */
  getEntityAttachmentThumbnailUrls(opts: ThumbnailOptions, done: Done): RequestHandle {
    // Takes the first list that is there. An empty list counts as there, so `taskIds: []` still
    // chooses the tasks.
    const route = THUMBNAIL_ROUTES.find(([ids]) => opts[ids])
    if (!route) {
      throw new Error(
        'One of opts.taskIds, opts.paperItemIds or opts.discussionIds must be provided',
      )
    }
    const [ids, segment] = route
    // Only the chosen list is sent with the sizes; other lists in the options are dropped.
    return this.get(`/v2/${segment}/thumbnail-urls`, pick(opts, [ids, 'extraSizes']), done)
  }

  getEntityAttachmentThumbnailUrl(
    entityType: string,
    entityId: string,
    attachmentId: string,
    done: Done,
  ): RequestHandle {
    // Throws for a type without a route, before there is a request.
    const segment = getEntityUri(entityType)
    // The template escapes each value, so an id with a slash stays one segment. An id that is
    // empty or consists of one or two dots is not sent and is answered with a 404.
    const route = path`/v2/${segment}/${entityId}/attachments/${attachmentId}/thumbnail-url`
    return this.get(route, {}, done)
  }

  getNotifications(opts: { lt?: string; dismissed?: boolean }, done: Done): RequestHandle {
    return this.get('/v2/notifications', pick(opts, ['lt', 'dismissed']), done)
  }

  searchPaperItems(scope: SearchScope, query: string, start: number, done: Done): RequestHandle {
    // Without a board as its scope the search covers all that the server lets this user find, and
    // no parameter says so.
    const where = scope?.type === 'PAPER' ? { paperId: scope.id } : {}
    return this.get('/v2/paper-items/search', { query, start, ...where }, done)
  }

  searchEntity(
    entityType: string,
    scope: SearchScope,
    query: string,
    start: number,
    done: Done,
  ): RequestHandle {
    if (entityType === 'TASK') return this.searchTasks(scope, query, start, done)
    if (entityType === 'PAPER_ITEM') return this.searchPaperItems(scope, query, start, done)
    // Thrown at once, so the caller has to know which types can be searched.
    throw new Error(`${entityType} search not implemented`)
  }

  getEntity(
    opts: { entityType: string; entityId: string; skipDefaultErrorHandling?: boolean },
    done: Done,
  ): RequestHandle {
    const { entityType, entityId, skipDefaultErrorHandling } = opts
    // For TASK and the id ../x?y this gives /v2/tasks/..%2Fx%3Fy, which can't lead to another
    // route.
    const route = path`/v2/${getEntityUri(entityType)}/${entityId}`
    // Passed on as it came: callers that leave it out get undefined and with it the general error
    // handling.
    return this.get(route, {}, done, { skipDefaultErrorHandling })
  }

  getProjectStats(projectId: string, done: Done): RequestHandle {
    return this.get(path`/v2/project-stats/${projectId}`, {}, done, NO_RETRIES)
  }

  /** Hands over the user's changes; 204 when the server has taken them all. The queue judges the answer. */
  sync(request: SyncRequest, done: Done): RequestHandle {
    return this.post('/v2/sync', request, done, OWN_ERRORS)
  }

  getDatabaseDumpLocation(opts: UploadDescription, done: Done): RequestHandle {
    return this.post('/v2/database-dumps', opts, done)
  }

  getUploadLocation(opts: UploadDescription, done: Done): RequestHandle {
    // Sends only the name, size and type of the file. The bytes are no part of this request.
    return this.post('/v2/uploads', opts, done)
  }

  getDownloadLocation(
    entityType: string,
    entityId: string,
    attachmentId: string,
    done: Done,
  ): RequestHandle {
    const segment = getEntityUri(entityType)
    const route = path`/v2/${segment}/${entityId}/attachments/${attachmentId}/url`
    // Asks for the medium size each time, next to the address of the attachment itself.
    return this.get(route, { extraSizes: ['mediumUrl'] }, done)
  }

  getBanners(done: Done): RequestHandle {
    return this.get('/v2/banners', {}, done)
  }

  getDiscussionMessages(
    { discussionId, lt }: { discussionId: string; lt?: string },
    done: Done,
  ): RequestHandle {
    // Without `lt` the parameter is left out of the address altogether.
    return this.get(path`/v2/discussions/${discussionId}/discussion-messages`, { lt }, done)
  }

  resendInvite(body: { userId: string }, done: Done): RequestHandle {
    return this.post('/v2/resend-invite', body, done)
  }

  addUserContacts(body: { contactEmails: string[] }, done: Done): RequestHandle {
    return this.post('/v2/add-user-contacts', body, done)
  }

  unsplashSearch(
    body: { searchTerm: string; page: number; perPage: number },
    done: Done,
  ): RequestHandle {
    // A POST although it only searches, so the term and the page travel in the body and not in the
    // address.
    return this.post('/v2/unsplashSearch', body, done)
  }

  unsplashDownload(body: { unsplashImageId: string }, done: Done): RequestHandle {
    return this.post('/v2/unsplashDownload', body, done)
  }

  importVdx(opts: { vdxFiles: unknown }, done: Done): RequestHandle {
    return this.post('/v2/import/vdx', pick(opts, ['vdxFiles']), done, OWN_ERRORS)
  }

  importVindrelCloudLogin(opts: { username: string; password: string }, done: Done): RequestHandle {
    // Nothing but these two fields goes into the body, even if the caller's object holds more.
    const body = pick(opts, ['username', 'password'])
    return this.post('/v2/import/vindrel-cloud/login', body, done, OWN_ERRORS)
  }

  importVindrelCloudLogout(done: Done): RequestHandle {
    return this.post('/v2/import/vindrel-cloud/logout', null, done, OWN_ERRORS)
  }

  importVindrelCloudGetMindmaps(done: Done): RequestHandle {
    return this.get('/v2/import/vindrel-cloud/mindmaps', {}, done, OWN_ERRORS)
  }

  importVindrelCloudImportMindmaps(opts: { mindmapIds: string[] }, done: Done): RequestHandle {
    const body = pick(opts, ['mindmapIds'])
    return this.post('/v2/import/vindrel-cloud/import-mindmaps', body, done, OWN_ERRORS)
  }

  getImportJobs(done: Done): RequestHandle {
    return this.get('/v2/import-jobs', {}, done)
  }

  exportPDF(
    opts: {
      file?: unknown
      pdfFileName?: string
      orientation?: string
      dimensions?: unknown
      format?: string
      pages?: unknown
      showMargin?: boolean
    },
    done: Done,
  ): RequestHandle {
    // Further fields of the caller's object stay behind; a new setting for the export has to be
    // named here to reach the server.
    const body = pick(opts, [
      'file',
      'pdfFileName',
      'orientation',
      'dimensions',
      'format',
      'pages',
      'showMargin',
    ])
    return this.post('/v2/export/pdf', body, done, OWN_ERRORS)
  }

  getExportJobs(done: Done): RequestHandle {
    return this.get('/v2/export-jobs', {}, done)
  }

  getDocumentCategories(done: Done): RequestHandle {
    return this.get('/v2/document-categories/all', {}, done)
  }

  /** Whether anyone may open the entity; can be asked without a sign-in. */
  checkForPublicVisibility(entityType: string, entityId: string, done: Done): RequestHandle {
    // The route lies under /public and not under /v2 like the others in this class.
    return this.get(
      path`/public/${getEntityUri(entityType)}/${entityId}/public-visibility`,
      {},
      done,
    )
  }

  /** A null password takes the protection away. */
  updatePublicBoardPassword(
    entityType: string,
    entityId: string,
    password: string | null,
    done: Done,
  ): RequestHandle {
    const route = path`/v2/${getEntityUri(entityType)}/${entityId}/public-password`
    // Null is sent as {"password":null} and not left out, since it is the value that removes the
    // password.
    return this.post(route, { password }, done, OWN_ERRORS)
  }

  authenticatePublicBoard(
    entityType: string,
    entityId: string,
    password: string,
    done: Done,
  ): RequestHandle {
    const route = path`/v2/${getEntityUri(entityType)}/${entityId}/public-auth`
    // A refused password is an ordinary outcome here, so it goes to the caller and not to the
    // general error handling.
    return this.post(route, { password }, done, OWN_ERRORS)
  }

  updateUserName(fullname: string, done: Done): RequestHandle {
    return this.post('/v2/update-user-fullname', { fullname }, done, OWN_ERRORS)
  }

  updateMarketingEmailsV2(marketingEmails: boolean, done: Done): RequestHandle {
    return this.post('/v2/update-marketing-emails-v2', { marketingEmails }, done, OWN_ERRORS)
  }

  getImageRequestHeaders(): Record<string, string> {
    // For pictures that are loaded by other means than this class but need the same headers as its
    // requests.
    return this.getCommonHeaders()
  }

  requestDeleteAccount(done: Done): RequestHandle {
    return this.post('/v2/request-delete-account', null, done)
  }

  deleteAccount(
    body: { token?: string; reason?: string; additionalDetails?: string },
    done: Done,
  ): RequestHandle {
    return this.post('/v2/delete-account', body, done)
  }

  /** The answer's body holds the picture's bytes. */
  getImage(
    params: { id: string; entityType: string; entityId: string },
    done: Done,
  ): RequestHandle {
    // The ids are query parameters here, so they don't pass through the path template. Without the
    // response type the bytes would not arrive as a blob.
    return this.get('/v2/images', params, done, { responseType: 'blob' })
  }
}

function countMessages({ body }: ApiResponse): number {
  // The body may be null or of another shape after a failure, so nothing about it is taken for
  // granted.
  const messages = (body as { messages?: unknown } | null)?.messages
  // Two messages give 2; a missing list or a value that is no array gives 0, so logging can't
  // break the answer.
  return Array.isArray(messages) ? messages.length : 0
}
