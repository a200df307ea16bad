import { useTranslation } from '../../i18n/useTranslation'
import { keyboard } from '../../platform/keyboard'
import { Button } from '../kit/Button'
import { InputAccessory } from '../widgets/InputAccessory'

export const COMMENT_BAR_ID = 'new-comment-input'

/** Stands above the keyboard while a comment is written. */
export function SendBar({ isReady, onSend }: { isReady: boolean; onSend: () => void }) {
  const { t } = useTranslation()
  const send = () => {
    onSend()
    keyboard.dismiss()
  }
  return (
    <InputAccessory nativeID={COMMENT_BAR_ID}>
      <Button label={t('Cancel')} onPress={keyboard.dismiss} />
      <Button label={t('Send')} disabled={!isReady} onPress={send} />
    </InputAccessory>
  )
}
