import { flag, id, number, orNull, stamp, time } from '../basics/kinds'

/** What every entity has. */
export const commonFields = {
  _id: id,
  version: number,
  deleted: flag,
  deletedBy: orNull(id),
  deletedAt: orNull(time),
  createdAt: stamp,
}
