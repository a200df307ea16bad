import { Text } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { UserModel } from '../../../models/people/UserModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { Dialog } from '../../../ui/kit/Dialog'
import { DialogActions } from '../../../ui/kit/DialogActions'
import { DialogContent } from '../../../ui/kit/DialogContent'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { useShortName } from './useShortName'

interface PeopleRejectInviteDialogProps {
  user: UserModel
  isVisible: boolean
  onClose: () => void
}

/** Lets the user block somebody unknown who has invited them. */
export function PeopleRejectInviteDialog({
  user,
  isVisible,
  onClose,
}: PeopleRejectInviteDialogProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const userName = useShortName(user, 80)
  const block = () => {
    entityManager.user?.blockContact(entityManager, user.id)
    onClose()
  }
  return (
    <Dialog
      isVisible={isVisible}
      onClose={onClose}
      title={t("Don't know {{userName}}?", { userName })}
    >
      <DialogContent>
        <Text style={typography.body1}>
          {t('Remove from your contacts list to stop receiving tasks.')}
        </Text>
      </DialogContent>
      <DialogActions
        actions={[
          { id: 'cancel', label: t('CANCEL'), onPress: onClose },
          { id: 'block', label: t('BLOCK'), labelColor: colors.problem, onPress: block },
        ]}
      />
    </Dialog>
  )
}
