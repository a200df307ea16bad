import { act, renderHook } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { appInstance } from '../../app/appInstance'
import { TaskClient } from '../../models/testing/TaskClient'
import { useCardReactions } from './useCardReactions'

test('the choice of an emoji closes when its chat or its board no longer allows it', () => {
  const client = new TaskClient({
    DISCUSSION: { chat: { members: [{ userId: 'me' }] } },
    DISCUSSION_MESSAGE: { message: { discussionId: 'chat' } },
    PROJECT: { board: { permissions: { project: { value: 'YES' } } } },
    TASK: { task: { projectId: 'board' } },
    TASK_FEED_ITEM: { item: { type: 'UPDATE_NOTES', taskId: 'task', projectId: 'board' } },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  const { result } = renderHook(() => useCardReactions())
  const isOpen = () =>
    (result.current.reactionPicker as ReactElement<{ visible: boolean }>).props.visible

  const [message, item] = [
    client.get('DISCUSSION_MESSAGE', 'message'),
    client.get('TASK_FEED_ITEM', 'item'),
  ]
  for (const [entry, takeRight] of [
    [message, () => client.get('DISCUSSION', 'chat').set('members', [])],
    [item, () => client.get('PROJECT', 'board').set('permissions', { project: { value: 'NO' } })],
  ] as const) {
    act(() => result.current.onAddReactionPress(entry))
    expect(isOpen()).toBe(true)
    act(() => void takeRight())
    expect(isOpen()).toBe(false)
  }
})
