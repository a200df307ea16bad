import { act, renderHook } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { endSession } from '../../app/controller/session'
import { RulesClient } from '../../app/testing/RulesClient'
import { keepDraft } from '../../basics/disk/drafts'
import { alerts, pressAlertButton } from '../../platform/alerts/index.node'
import { useTaskPlace } from '../../ui/base/useTaskPlace'
import { Toast } from '../../ui/widgets/Toast'
import { useLeaveGoneTask } from './useLeaveGoneTask'

const turns = (length = 20) => act(() => new Promise<void>((done) => setTimeout(done, length)))

const DELETED = 'The Task Board this task was in was deleted!'
const TAKEN = 'You no longer have access to this Task Board'

// A task that a branch of a mind map shows outlives its board.
test.each([
  ['linked', { deleted: true }, DELETED],
  ['linked', { members: [] }, TAKEN],
  ['other', { deleted: true }, DELETED],
  ['other', { members: [] }, TAKEN],
  ['linked', { archived: true }, null],
])(
  'whoever looks at the %s task while its board becomes %j is told: %s',
  async (id, change, told) => {
    const client = new RulesClient()
    await client.start()
    const linkedEntities = [{ _id: 'l', entityType: 'TASK', entityId: 'linked' }]
    const members = [{ _id: 'm', userId: 'me', permissionGroup: 'DEFAULT' }]
    await client.load({
      USER: { me: {} },
      PROJECT: { board: { members }, elsewhere: { members } },
      TASK: { linked: { projectId: 'board' }, other: { projectId: 'board' } },
      PAPER_ITEM: { branch: { type: 'node', paperId: 'map', linkedEntities } },
    })
    appInstance.controller = client.controller
    const toast = jest.spyOn(Toast, 'show').mockReturnValue()
    toast.mockClear()
    const leave = jest.fn()
    const navigation = { leave, isFocused: () => true } as never
    renderHook(() => useLeaveGoneTask(useTaskPlace(id), undefined, navigation))
    keepDraft('me', `name:${id}`, 'Half a name')

    // A board that the task has left is nothing to its screen.
    act(() => client.change(client.get('TASK', id), { projectId: 'elsewhere' }))
    act(() => client.change(client.get('TASK', id), { projectId: 'board' }))
    act(() => client.change(client.get('PROJECT', 'elsewhere'), { deleted: true }))
    await turns()
    expect(leave).not.toHaveBeenCalled()

    act(() => client.change(client.get('PROJECT', 'board'), change))
    await turns()
    expect(toast.mock.calls).toEqual(told ? [[told]] : [])
    expect(leave).toHaveBeenCalledTimes(told ? 1 : 0)
    await turns(400)
    expect(alerts.map(({ message }) => message)).toEqual(told ? ['Half a name'] : [])
    if (told) pressAlertButton('Discard')
    endSession(client.controller)
  },
)
