import { useState } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import { Dialog } from '../../../ui/kit/Dialog'
import { DialogActions } from '../../../ui/kit/DialogActions'
import { DialogContent } from '../../../ui/kit/DialogContent'
import { TextField } from '../../../ui/kit/TextField'

interface AddBranchDialogProps {
  isVisible: boolean
  /** What each opening begins with. */
  text?: string
  /** Without a result the user has changed their mind. */
  onClose: (result?: { text: string }) => void
}

/** Asks for the name of a new branch. */
export function AddBranchDialog({ isVisible, text = '', onClose }: AddBranchDialogProps) {
  const { t } = useTranslation()
  return (
    <Dialog isVisible={isVisible} onClose={() => onClose()} label={t('Add Branch')}>
      <Form start={text} onClose={onClose} />
    </Dialog>
  )
}

interface FormProps extends Pick<AddBranchDialogProps, 'onClose'> {
  start: string
}

function Form({ start, onClose }: FormProps) {
  const { t } = useTranslation()
  const [text, setText] = useState(start)
  const add = () => onClose({ text })
  return (
    <>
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
          { id: 'cancel', label: t('Cancel'), align: 'left', onPress: () => onClose() },
          { id: 'add', label: t('Add Branch'), onPress: add },
        ]}
      />
    </>
  )
}
