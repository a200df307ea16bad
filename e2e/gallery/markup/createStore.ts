import type { EntityManager } from '../../../src/entities/EntityManager'
import { generateDiscussionUuid } from '../../../src/models/chats/DiscussionUuid'
import { createStore as createStoreOf } from '../page/createStore'

/** What a signed-in user holds, without a server. */
export const createStore = (): EntityManager =>
  createStoreOf({
    USER: {
      me: { fullname: 'Mia Berg' },
      ann: { fullname: 'Ann Lee' },
      bo: { fullname: 'Bo Chen' },
    },
    PROJECT: { board: { name: 'Website relaunch' } },
    TASK: { task: { name: 'Choose the colours of the new start page' } },
    PAPER: { map: { name: 'Ideas for summer' } },
    DISCUSSION: { [generateDiscussionUuid(['me', 'ann'])]: { type: 'ONE_TO_ONE' } },
  })
