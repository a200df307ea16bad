import { Store } from '../../../basics/disk/store'

// The category that each board was last looked at, for the next time that it is opened.

type LastGroups = Record<string, string>

const KEY = 'lastActiveGroupsOnWorkflow'

export const loadLastGroup = (projectId: string): Promise<string | undefined> =>
  new Promise((resolve) => Store.get<LastGroups>(KEY, (groups) => resolve(groups?.[projectId])))

export const noteLastGroup = (projectId: string, groupId: string): void =>
  Store.change<LastGroups>(KEY, (groups) =>
    groups?.[projectId] === groupId ? undefined : { ...groups, [projectId]: groupId },
  )
