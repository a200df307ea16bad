import { useTranslation } from '../i18n/useTranslation'
import { Layer } from '../ui/kit/layers/Layer'
import { ProgressBar } from '../ui/kit/ProgressBar'
import { useIsSlow } from '../ui/page/useIsSlow'
import { later } from './navigation/later'

/** Keeps its place: nothing else can be pressed until the form is there, and the back button gives it up. */
function OpeningForm({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation()
  const isSlow = useIsSlow(true)
  return (
    <Layer isVisible onClose={onClose} backdrop={isSlow ? 'dimmed' : 'clear'} label={t('Loading…')}>
      {isSlow && <ProgressBar />}
    </Layer>
  )
}

// In a browser their code comes after the home screen, which needs only two thirds as much without it.

export const HomeTaskForm = later(
  async () => (await import('./home/HomeTaskForm')).HomeTaskForm,
  OpeningForm,
)

export const fetchTaskForm = (): void => {
  void HomeTaskForm.fetchPart()
}

export const MarketingEmailsV2Modal = later(
  async () => (await import('./MarketingEmailsV2Modal')).MarketingEmailsV2Modal,
  () => null,
)
