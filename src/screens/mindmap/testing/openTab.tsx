import { render } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { appInstance } from '../../../app/appInstance'
import { Events } from '../../../basics/events'
import type { PaperItemAttributes } from '../../../models/maps/branchAttributes'
import type { PaperAttributes } from '../../../models/maps/paperAttributes'
import { TaskClient } from '../../../models/testing/TaskClient'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { UploadManager } from '../../../ui/upload/UploadManager'
import type { BranchTabProps } from '../branch/branchTabs'

interface Given {
  branch?: Partial<PaperItemAttributes>
  paper?: Partial<PaperAttributes>
}

const member = (userId: string) => ({ _id: userId, userId, permissionGroup: 'DEFAULT' })

/**
 * Draws a tab of the branch "branch", on a map whose members are "me", "ann" and "bo". Its central idea
 * is "idea".
 */
export function openTab(Tab: ComponentType<BranchTabProps>, { branch, paper }: Given) {
  const permissions = { 'paper/paperItem': { value: 'YES' } }
  const client = new TaskClient({
    USER: {
      me: { fullname: 'Mia Berg' },
      ann: { fullname: 'Ann Lee' },
      bo: { fullname: 'Bo Berg' },
    },
    PAPER: { map: { members: ['me', 'ann', 'bo'].map(member), permissions, ...paper } },
    PAPER_ITEM: {
      idea: { type: 'mainidea', paperId: 'map' },
      branch: { type: 'node', paperId: 'map', createdBy: 'ann', ...branch },
    },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  client.entityManager.service.isAuthenticated = () => true
  client.takeSent()
  const uploadManager = new UploadManager({ entityManager: client.entityManager })
  const covers = new Events()
  const navigation = {
    navigate: jest.fn(),
    onBlur(handler: () => void) {
      covers.on('cover', handler)
      return () => covers.off('cover', handler)
    },
  }
  const draw = (isActive: boolean) => (
    <KitProvider>
      <Tab
        item={client.get('PAPER_ITEM', 'branch')}
        paper={client.get('PAPER', 'map')}
        navigation={navigation as never}
        screenProps={{ uploadManager }}
        isActive={isActive}
      />
    </KitProvider>
  )
  const { rerender } = render(draw(true))
  return {
    client,
    item: client.get('PAPER_ITEM', 'branch'),
    paper: client.get('PAPER', 'map'),
    uploadManager,
    /** Another tab is shown. */
    leave: () => rerender(draw(false)),
    /** Another screen lies over it. */
    cover: () => covers.trigger('cover'),
  }
}
