import type { PermissionMap } from '../../../entities/Permissions'
import { TaskClient } from '../../../models/testing/TaskClient'
import { getFileRights } from './fileRights'

const ALL: PermissionMap = { 'paper/paperItem': { value: 'YES' } }
const OWN: PermissionMap = { 'paper/paperItem': { value: 'CREATED_BY' } }
const NONE: PermissionMap = { paper: { value: 'NO' } }

test.each<[what: string, file: string, PermissionMap, cover: boolean, deletion: boolean]>([
  ['a picture', 'a.PNG', ALL, true, true],
  ['the cover itself', 'cover.png', ALL, false, true],
  ['a picture that can’t be shown', 'a.tiff', ALL, false, true],
  ['a picture on an own branch', 'a.png', OWN, true, false],
  ['another file there', 'a.pdf', OWN, false, false],
  ['what may only be read', 'a.png', NONE, false, false],
])('what can be done with %s', (_, filename, permissions, mayMakeCover, mayDelete) => {
  const coverImage = { largeUrl: 'https://a.test/', smallUrl: null, attachmentId: 'cover.png' }
  const client = new TaskClient({
    PAPER: { map: { permissions } },
    PAPER_ITEM: { branch: { type: 'node', paperId: 'map', createdBy: 'me', coverImage } },
  })
  const file = { _id: filename, type: 'UPLOAD', filename }
  const rights = getFileRights(client.get('PAPER_ITEM', 'branch'), file, client.entityManager)
  expect(rights).toEqual({ mayMakeCover, mayDelete })
})
