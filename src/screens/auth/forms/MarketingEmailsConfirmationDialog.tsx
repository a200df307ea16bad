import { useTranslation } from '../../../i18n/useTranslation'
import { Dialog } from '../../../ui/kit/Dialog'
import { DialogActions } from '../../../ui/kit/DialogActions'
import { DialogContent } from '../../../ui/kit/DialogContent'
import { useTheme } from '../../../ui/kit/useTheme'
import { MarketingRow, type MarketingRowProps, TermsRow, type TermsRowProps } from './ConsentRows'

interface MarketingEmailsConfirmationDialogProps extends TermsRowProps, MarketingRowProps {
  isVisible: boolean
  /** Whether the user has confirmed; leaving the dialog in any other way is a refusal. */
  onClose?: (isConfirmed: boolean) => void
}

/** Asks for the consent that the e-mail form has boxes for, before another service is asked. */
export function MarketingEmailsConfirmationDialog({
  isVisible,
  onClose,
  ...consent
}: MarketingEmailsConfirmationDialogProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const cancel = () => onClose?.(false)
  return (
    <Dialog isVisible={isVisible} onClose={cancel} label={t('Create your account')}>
      <DialogContent>
        <TermsRow {...consent} />
        <MarketingRow {...consent} />
      </DialogContent>
      <DialogActions
        hasDivider
        actions={[
          {
            id: 'cancel',
            label: t('cancel'),
            align: 'left',
            labelColor: colors.quiet,
            onPress: cancel,
          },
          {
            id: 'confirm',
            label: t('confirm'),
            disabled: !consent.termsChecked,
            onPress: () => onClose?.(true),
          },
        ]}
      />
    </Dialog>
  )
}
