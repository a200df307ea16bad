import type { TaskRecord } from './records'

/** Ticked off. Where their user wants that, tasks go to the archive without having been completed. */
export const isDone = ({ status }: Pick<TaskRecord, 'status'>): boolean =>
  status === 'COMPLETED' || status === 'ARCHIVED'
