import type { Translate } from '../../../i18n/lookup'
import type { UserModel } from '../../../models/people/UserModel'
import { clipText } from '../../../text/clipText'
import type { PeopleTaskView } from './peopleTaskSections'

interface EmptyList {
  view: PeopleTaskView
  partner: UserModel | undefined
  /** The chat is that of the user's own notes. */
  isSelf: boolean
  isArchive: boolean
}

/** What an empty list says. The one of sent tasks leaves it to its picture and the button below. */
export function getEmptyText(t: Translate, { view, partner, isSelf, isArchive }: EmptyList) {
  const user = partner ? clipText(partner.getDisplayName(), 80) : t('unknown')
  if (view === 'RECEIVED') {
    if (isSelf) {
      return isArchive
        ? t("You haven't archived any tasks sent to you yet")
        : t("You haven't received any tasks yet")
    }
    return isArchive
      ? t("You haven't archived any tasks received from {{user}} yet", { user })
      : t("You haven't received any tasks from {{user}} yet", { user })
  }
  if (isSelf) {
    return isArchive
      ? t('None of your sent tasks have been archived')
      : t("You haven't sent any tasks yet")
  }
  return isArchive ? t("{{user}} hasn't archived any tasks you've sent", { user }) : null
}
