/*
 * Holds users, adding nothing to `BaseCollection` but the model class.
 */
import { BaseCollection } from '../entities/BaseCollection'
import { UserModel } from './UserModel'

export class UserCollection extends BaseCollection<UserModel> {
  static override readonly model = UserModel
}
