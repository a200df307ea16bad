import { useTranslation } from '../../../i18n/useTranslation'
import { Dialog } from '../../../ui/kit/Dialog'
import { DialogActions } from '../../../ui/kit/DialogActions'
import { DialogContent } from '../../../ui/kit/DialogContent'
import { TextField } from '../../../ui/kit/TextField'
import { useKeptText } from '../../../ui/words/useKeptText'

interface AddBranchDialogProps {
  isVisible: boolean
  /** Names what is typed, which waits until it is added or cancelled. */
  keepAs: string
  /** Without a result the user has changed their mind. */
  onClose: (result?: { text: string }) => void
}

/** Asks for the name of a new branch. */
export function AddBranchDialog({ isVisible, ...open }: AddBranchDialogProps) {
  return isVisible ? <OpenDialog {...open} /> : null
}

function OpenDialog({ keepAs, onClose }: Omit<AddBranchDialogProps, 'isVisible'>) {
  const { t } = useTranslation()
  const [text, setText] = useKeptText(keepAs)
  const close = (result?: { text: string }) => {
    setText('')
    onClose(result)
  }
  const add = () => close({ text })
  return (
    <Dialog isVisible onClose={() => onClose()} label={t('Add Branch')}>
      <DialogContent>
        <TextField
          autoFocus
          kind="outlined"
          label={t('Branch name')}
          value={text}
          onChangeText={setText}
          onSubmitEditing={add}
        />
      </DialogContent>
      <DialogActions
        hasDivider
        actions={[
          { id: 'cancel', label: t('Cancel'), align: 'left', onPress: () => close() },
          { id: 'add', label: t('Add Branch'), onPress: add },
        ]}
      />
    </Dialog>
  )
}
