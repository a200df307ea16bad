import { act, fireEvent, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { listDrafts, readDraft } from '../../../basics/disk/drafts'
import type { BranchTabProps } from '../branch/branchTabs'
import { openTab } from '../testing/openTab'
import { PaperItemTasks, type PaperItemTasksHandle } from './PaperItemTasks'

const tab = createRef<PaperItemTasksHandle>()

const Tab = (props: BranchTabProps) => <PaperItemTasks {...props} ref={tab} hasHint />

const findField = () => screen.getByLabelText('Type to add a task')

test('a task that is half typed on a branch outlives its page, unless it is made or given up', () => {
  for (const [end, left] of [
    [() => {}, 'Invite the mayor'],
    [() => fireEvent(findField(), 'submitEditing'), null],
    [() => fireEvent.press(screen.getByRole('button', { name: 'Close' })), null],
  ] as const) {
    openTab(Tab, { branch: { text: 'Guests' } })
    act(() => tab.current?.onPressAddTask())
    expect(findField().props.value).toBe('Guests')
    fireEvent.changeText(findField(), 'Invite the mayor')
    end()
    screen.unmount()
    expect(readDraft('me', 'task:branch')).toBe(left)
    expect(listDrafts('me')).toHaveLength(left ? 1 : 0)
  }
})
