import { i18n } from '../../../i18n/i18n'
import { TaskClient } from '../../../models/testing/TaskClient'
import { describeLastChange } from './describeLastChange'

test('"on" stands before dates only', () => {
  const client = new TaskClient({ PROJECT: { board: {} } })
  const board = client.get('PROJECT', 'board')
  const describe = (at: Date, view: 'ACTIVE' | 'ARCHIVED') => {
    const [time, userId] = [at.toISOString(), 'me']
    board.set({ lastUpdatedAt: time, lastUpdatedBy: userId, archivedAt: time, archivedBy: userId })
    return describeLastChange(board, view, i18n.t, client.entityManager)
  }
  const today = new Date(new Date().setHours(9, 5))
  const yesterday = new Date(new Date(today).setDate(today.getDate() - 1))
  const longAgo = new Date(2020, 4, 2, 9, 5)
  expect([
    describe(today, 'ACTIVE'),
    describe(yesterday, 'ARCHIVED'),
    describe(longAgo, 'ACTIVE'),
    describe(longAgo, 'ARCHIVED'),
  ]).toEqual([
    'Last Updated by You, Today 09:05',
    'Archived by You, Yesterday 09:05',
    'Last Updated by You on 2 May 2020 09:05',
    'Archived by You on 2 May 2020 09:05',
  ])
})
