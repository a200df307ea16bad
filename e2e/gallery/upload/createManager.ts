/*
 * Wires an upload manager to a real service without the rest of the app. It starts a login, builds
 * an entity store with a signed-in user, and gives that store an API client for the uploads. The
 * manager is returned at once, before the login has answered.
 */
import { demoLogin } from '../../../service/demoLogin'
import { Api } from '../../../src/api/Api'
import { AuthApi } from '../../../src/api/AuthApi'
import { EntityManager } from '../../../src/entities/EntityManager'
import { addCollections } from '../../../src/models/collections'
import { UploadManager } from '../../../src/ui/upload/UploadManager'

/** The upload queue of a user who is signed in at the service on this port. */
export function createManager(servicePort: string): UploadManager {
  // Both sets of options refer to this one object, so the token stored by the login reply shows up
  // in the API's options as well.
  const credentials = { getClientId: () => 'gallery', authToken: null as string | null }
  const options = (path: string) => ({
    url: `http://localhost:${servicePort}/${path}`,
    sourceName: 'web',
    sourceVersion: '1.0.0',
    agent: 'gallery',
    service: credentials,
  })
  new AuthApi(options('auth')).login(demoLogin, ({ body }) => {
    // A reply without a body leaves the token null.
    credentials.authToken = (body as { authToken: string } | null)?.authToken ?? null
  })
  const store = new EntityManager({ service: null as never, outboundMessageManager: null as never })
  addCollections(store)
  store.user = store.getCollection('USER').build({ _id: 'me' })
  const api = new Api(options('api'))
  // The store is built without a service, so its API is supplied here by hand.
  store.getAPI = () => api
  return new UploadManager({ entityManager: store })
}
