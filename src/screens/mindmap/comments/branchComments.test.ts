import { getPaperItemComments } from './branchComments'

const at = (day: number, hour: number, minute = 0) =>
  new Date(2024, 4, day, hour, minute).toISOString()

const comment = (_id: string, addedAt: string, ...files: string[]) => ({
  _id,
  addedBy: 'ann',
  addedAt,
  text: _id,
  attachments: files.map((attachmentId) => ({ attachmentId })),
})

const file = (_id: string, addedAt?: string) => ({ _id, type: 'UPLOAD', filename: _id, addedAt })

test('newest first, with the files that no comment has brought; the oldest of a day has its mark', () => {
  const comments = [
    comment('after midnight', at(2, 0, 1)),
    comment('noon', at(1, 12), 'its own', 'gone'),
    comment('before midnight', at(1, 23, 59)),
  ]
  const files = [file('its own', at(1, 12)), file('same time', at(1, 23, 59)), file('undated')]
  const entries = getPaperItemComments(comments, files)
  expect(entries.map(({ key, isStartOfDay }) => [key, isStartOfDay])).toEqual([
    ['after midnight', true],
    ['before midnight', false],
    ['attachment-same time', false],
    ['noon', true],
    ['attachment-undated', true],
  ])
})
