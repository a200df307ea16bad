import type { EntityManager } from '../../../entities/EntityManager'
import { createMemberInvites, type MemberInvite } from '../../../ui/people/memberInvites'

/** Who is to be on a board that is still being made. Those chosen last come first. */
export interface NewProjectPeople {
  userIds: readonly string[]
  emailAddresses: readonly string[]
  /** By user id or address. */
  permissionGroups: Readonly<Record<string, string>>
}

export const NOBODY: NewProjectPeople = { userIds: [], emailAddresses: [], permissionGroups: {} }

const FIRST_GROUP = 'DEFAULT'

export const getPermissionGroup = ({ permissionGroups }: NewProjectPeople, person: string) =>
  permissionGroups[person] ?? FIRST_GROUP

export const setPermissionGroup = (
  people: NewProjectPeople,
  person: string,
  group: string,
): NewProjectPeople => ({
  ...people,
  permissionGroups: { ...people.permissionGroups, [person]: group },
})

export function addPeople(
  people: NewProjectPeople,
  userIds: readonly string[],
  emailAddresses: readonly string[],
): NewProjectPeople {
  const added = [...userIds, ...emailAddresses].map((person) => [person, FIRST_GROUP])
  return {
    userIds: [...userIds, ...people.userIds],
    emailAddresses: [...emailAddresses, ...people.emailAddresses],
    permissionGroups: { ...people.permissionGroups, ...Object.fromEntries(added) },
  }
}

export const removePerson = (people: NewProjectPeople, person: string): NewProjectPeople => ({
  ...people,
  userIds: people.userIds.filter((id) => id !== person),
  emailAddresses: people.emailAddresses.filter((address) => address !== person),
})

/** As the server takes them. Users who are gone by now are left out. */
export const toInvites = (entityManager: EntityManager, people: NewProjectPeople): MemberInvite[] =>
  createMemberInvites(entityManager, people.userIds, people.emailAddresses).map((invite) => ({
    ...invite,
    permissionGroup: getPermissionGroup(people, invite.userId ?? invite.email ?? ''),
  }))
