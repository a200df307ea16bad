import { userId } from '../../service/demo/Demo'
import { documentId } from '../../service/demo/documents'
import { type TestClient, update } from '../../service/testing/TestClient'

/** Leaves Priya with the right to read a document, or gives her more again. */
export const setPriyasRole = (
  client: TestClient,
  type: 'PROJECT' | 'PAPER' | 'PROJECT_BOARD',
  key: string,
  role: string,
) =>
  client.send(
    update(type, documentId(key), (patches) =>
      patches.updateByObject('members', { userId: userId('priya') }, 'permissionGroup', role),
    ),
  )
