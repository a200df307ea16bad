import { emptyList } from '../../entities/defaults'

/** The defaults that task boards, mind maps and whiteboards share. */
export const documentDefaults = {
  name: '',
  members: emptyList,
  archived: false,
  archivedAt: null,
  archivedBy: null,
  defaultPermissionGroupDeleteEntities: 'YES',
  defaultPermissionGroupAddMembers: 'YES',
  visibility: 'PRIVATE',
}
