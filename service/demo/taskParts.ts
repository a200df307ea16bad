import { getPictureUrl } from '../pictures/getPicture'
import { createComments } from './comments'
import type { TaskRow } from './createTask'
import { type Demo, demoId, userId } from './Demo'
import { createFile } from './files'
import type { PersonKey } from './team'

/** What a task holds in lists, and its cover. */
export function createTaskParts(demo: Demo, _id: string, row: TaskRow, by: PersonKey) {
  const stamp = { addedBy: userId(by), addedAt: demo.ago(row.created ?? 12) }
  const { checklist = [], comments = [], importantDates = [], picture } = row
  return {
    subtasks: checklist.map((item, at) => ({
      _id: demoId(`item ${_id} ${at}`),
      ...stamp,
      name: item.replace(/^x /, ''),
      status: item.startsWith('x ') ? 'COMPLETED' : 'NOT_STARTED',
      listPosition: at * 1024,
    })),
    attachments: [
      ...(row.links ?? []).map(([filename, url]) => ({
        _id: demoId(`link ${_id} ${url}`),
        ...stamp,
        type: 'LINK',
        filename,
        url,
      })),
      ...(row.files ?? []).map((file) => createFile(demo, file, by)),
      ...comments.flatMap(([writer, , hours, { files = [] } = {}]) =>
        files.map((file) => createFile(demo, file, writer, hours)),
      ),
    ],
    comments: createComments(demo, _id, comments),
    importantDates: importantDates.map(([notes, start, end]) => ({
      _id: demoId(`date ${_id} ${notes}`),
      notes,
      startAt: demo.date(start),
      endAt: end === undefined ? null : demo.date(end),
    })),
    coverImage: picture
      ? {
          largeUrl: getPictureUrl(demo.origin, picture),
          smallUrl: null,
          hideTaskName: row.hidesName === true,
        }
      : null,
  }
}
