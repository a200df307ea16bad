import { useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { Dialog } from '../../../ui/kit/Dialog'
import { DialogActions } from '../../../ui/kit/DialogActions'
import { DialogContent } from '../../../ui/kit/DialogContent'
import { TextField } from '../../../ui/kit/TextField'
import { readAddress } from './readAddress'

interface LinkDialogProps {
  isVisible: boolean
  onClose: () => void
  /** Called with an address that can be opened. */
  onAdd: (url: string) => void
}

/** Asks for the address of a link. */
export function LinkDialog({ isVisible, ...question }: LinkDialogProps) {
  const { t } = useTranslation()
  return (
    <Dialog isVisible={isVisible} onClose={question.onClose} title={t('Add Link')}>
      {isVisible && <Question {...question} />}
    </Dialog>
  )
}

function Question({ onClose, onAdd }: Omit<LinkDialogProps, 'isVisible'>) {
  const { t } = useTranslation()
  const field = useRef<TextInput>(null)
  const [text, setText] = useState('')
  const [isWrong, setIsWrong] = useState(false)
  const add = () => {
    const url = readAddress(text)
    setIsWrong(!url)
    if (url) onAdd(url)
    else field.current?.focus()
  }
  return (
    <>
      <DialogContent>
        <TextField
          ref={field}
          autoFocus
          kind="outlined"
          label={t('Web address')}
          placeholder="https://"
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          value={text}
          onChangeText={(typed) => {
            setText(typed)
            setIsWrong(false)
          }}
          errorText={isWrong && t('Enter the whole address, with https:// at its beginning.')}
          blurOnSubmit={false}
          onSubmitEditing={add}
        />
      </DialogContent>
      <DialogActions
        actions={[
          { id: 'cancel', label: t('Cancel'), onPress: onClose },
          { id: 'add', label: t('Add'), onPress: add },
        ]}
      />
    </>
  )
}
