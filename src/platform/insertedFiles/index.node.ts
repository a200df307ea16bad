import type { FollowInsertedFiles } from './types'

export type * from './types'

/** The fields of tests take no files. */
export const followInsertedFiles: FollowInsertedFiles = () => () => {}
