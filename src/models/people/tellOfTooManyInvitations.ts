import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alerts'

/** The service's answer to somebody who invites more people than it lets through in an hour. */
export const TOO_MANY = 429

let closeLast = () => {}

/** Many invitations go out in portions, which may all be refused: they share one dialog. */
export function tellOfTooManyInvitations(): void {
  closeLast()
  showAlert({
    title: i18n.t('Too many invitations'),
    message: i18n.t('Some people haven’t been invited. Please try again in an hour.'),
    onShow: (close) => {
      closeLast = close
    },
  })
}
