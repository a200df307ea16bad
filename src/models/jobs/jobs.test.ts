import { ImportJobCollection } from './ImportJobCollection'

test('jobs by how far they are', () => {
  const statuses = ['NOT_STARTED', 'IN_PROGRESS', 'COMPLETED', undefined] as const
  const jobs = new ImportJobCollection(statuses.map((status) => ({ status })))
  const getStatuses = (kept: ImportJobCollection) => kept.map((job) => job.get('status'))
  expect(getStatuses(jobs.filterByStarted())).toEqual(['IN_PROGRESS', 'COMPLETED', undefined])
  expect(getStatuses(jobs.filterByCompleted())).toEqual(['COMPLETED'])
  expect(getStatuses(jobs.filterByNotCompleted())).toEqual([
    'NOT_STARTED',
    'IN_PROGRESS',
    undefined,
  ])
})
