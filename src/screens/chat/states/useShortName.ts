import type { UserModel } from '../../../models/people/UserModel'
import { clipText } from '../../../text/clipText'
import { useEntityValue } from '../../../ui/base/useEntityValue'

export const useShortName = (user: UserModel, maxLength: number): string =>
  useEntityValue(user, 'change:fullname', () => clipText(user.getDisplayName(), maxLength))
