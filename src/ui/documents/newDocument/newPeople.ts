import type { EntityManager } from '../../../entities/EntityManager'
import { createMemberInvites, type MemberInvite } from '../../people/memberInvites'

/** Who is to be on a document that is still being made. Those chosen last come first. */
export interface NewPeople {
  userIds: readonly string[]
  emailAddresses: readonly string[]
  /** By user id or address. */
  permissionGroups: Readonly<Record<string, string>>
}

export const NOBODY: NewPeople = { userIds: [], emailAddresses: [], permissionGroups: {} }

const FIRST_GROUP = 'DEFAULT'

export const getPermissionGroup = ({ permissionGroups }: NewPeople, person: string) =>
  permissionGroups[person] ?? FIRST_GROUP

export const setPermissionGroup = (
  people: NewPeople,
  person: string,
  group: string,
): NewPeople => ({
  ...people,
  permissionGroups: { ...people.permissionGroups, [person]: group },
})

export function addPeople(
  people: NewPeople,
  userIds: readonly string[],
  emailAddresses: readonly string[],
): NewPeople {
  const added = [...userIds, ...emailAddresses].map((person) => [person, FIRST_GROUP])
  return {
    userIds: [...userIds, ...people.userIds],
    emailAddresses: [...emailAddresses, ...people.emailAddresses],
    permissionGroups: { ...people.permissionGroups, ...Object.fromEntries(added) },
  }
}

export const withoutPerson = (people: NewPeople, person: string): NewPeople => ({
  ...people,
  userIds: people.userIds.filter((id) => id !== person),
  emailAddresses: people.emailAddresses.filter((address) => address !== person),
})

/** As the server takes them. Users who are gone by now are left out. */
export const toInvites = (people: NewPeople, entityManager: EntityManager): MemberInvite[] =>
  createMemberInvites(people.userIds, people.emailAddresses, entityManager).map((invite) => ({
    ...invite,
    permissionGroup: getPermissionGroup(people, invite.userId ?? invite.email ?? ''),
  }))
