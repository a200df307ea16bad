/*
 * Lists the file examples: attachment rows, uploads, thumbnails, small buttons and the pickers.
 * Only the sources are marked `isAlone`; the others are not.
 */
import { Pickers } from './files/Pickers'
import { Rows, SmallButtons, Thumbnails, UploadRows } from './files/Rows'
import { Sources } from './files/Sources'
import type { Section } from './page/Gallery'

export const sections: Section[] = [
  { title: 'Attachments', Example: Rows },
  { title: 'Uploads of a task', Example: UploadRows },
  { title: 'Thumbnails', Example: Thumbnails },
  { title: 'Small buttons', Example: SmallButtons },
  { title: 'Pickers', Example: Pickers },
  { title: 'Sources', Example: Sources, isAlone: true },
]
