import { type RefObject, useEffect, useState } from 'react'
import { readDraft } from '../../app/drafts'
import type { EntityManager } from '../../entities/EntityManager'
import type { PickedPerson } from '../../models/chats/createDiscussion'
import type { DiscussionModel } from '../../models/chats/DiscussionModel'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useKeptDraft } from '../../ui/base/useKeptDraft'
import { useUserId } from '../../ui/base/useUserId'
import { NOBODY_PICKED, type Picking, readTyped } from './chatPicking'

/** Of a chat whose form ended without a word from the user. */
interface KeptChat {
  /** Its name, if one was typed. */
  text: string
  /** Those of a new chat by id, or by address where nothing else is known of them. */
  people: readonly string[]
}

/** Who is to be in a chat, and its name. What has been entered outlives the app, until the form is closed. */
export function useChatChoices(
  discussion: DiscussionModel | undefined,
  isVisible: RefObject<boolean>,
) {
  const entityManager = useEntityManager()
  const userId = useUserId() ?? ''
  const place = discussion ? `name:${discussion.id}` : `chat:${userId}`
  const [kept] = useState(() => readDraft<KeptChat>(userId, place))
  const [picking, setPicking] = useState<Picking>(() => ({
    ...NOBODY_PICKED,
    people: (kept?.people ?? []).flatMap((person) => findPerson(person, entityManager)),
  }))
  const [typedName, setTypedName] = useState(kept?.text || null)
  // Others may have added the same ones to a group meanwhile.
  const people = (discussion ? [] : picking.people).map(({ user, isInvitee }) =>
    isInvitee ? (user.get('email') ?? '') : user.id,
  )
  const isBegun = people.length > 0 || Boolean(typedName)
  const forget = useKeptDraft(place, isBegun ? { text: typedName ?? '', people } : null)
  useEffect(
    () => () => {
      if (!isVisible.current) forget()
    },
    [isVisible, forget],
  )
  return { picking, setPicking, typedName, setTypedName }
}

function findPerson(person: string, entityManager: EntityManager): PickedPerson[] {
  const user = entityManager.getCollection('USER').get(person)
  if (user) return [{ user, isInvitee: false }]
  const typed = readTyped(person, [], entityManager)
  return typeof typed === 'object' ? [typed] : []
}
