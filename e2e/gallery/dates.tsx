/*
 * Lists the date and time examples, first the modals and then the dialogs. Each is marked
 * `isAlone`, and each starts with its dialog open, since they all render inside `Opener`.
 */
import { DateDialog, NewDateDialog, TimeAfterDate } from './dates/DateDialogs'
import { DateModal, FutureModal, TimeModal } from './dates/DateModals'
import type { Section } from './page/Gallery'

export const sections: Section[] = [
  { title: 'Date', Example: DateModal, isAlone: true },
  { title: 'Future date', Example: FutureModal, isAlone: true },
  { title: 'Time', Example: TimeModal, isAlone: true },
  { title: 'Task date', Example: DateDialog, isAlone: true },
  { title: 'New task date', Example: NewDateDialog, isAlone: true },
  { title: 'Task date and time', Example: TimeAfterDate, isAlone: true },
]
