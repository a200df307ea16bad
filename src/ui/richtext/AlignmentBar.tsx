import { useTranslation } from '../../i18n/useTranslation'
import { BarButton } from './BarButton'
import { BarRow } from './BarRow'
import type { TextAlignment } from './RichTextInputAccessory'

interface AlignmentBarProps {
  alignment?: TextAlignment
  onChange?: (alignment: TextAlignment) => void
  onClose: () => void
}

const ALIGNMENTS = [
  { name: 'left', icon: 'format-align-left', label: 'Align left' },
  { name: 'center', icon: 'format-align-center', label: 'Align center' },
  { name: 'right', icon: 'format-align-right', label: 'Align right' },
] as const

/** Where the lines of the whole text stand. */
export function AlignmentBar({ alignment, onChange, onClose }: AlignmentBarProps) {
  const { t } = useTranslation()
  return (
    <BarRow>
      <BarButton icon="arrow-left" label={t('Back')} onPress={onClose} />
      {ALIGNMENTS.map(({ name, icon, label }) => (
        <BarButton
          key={name}
          icon={icon}
          label={t(label)}
          isActive={name === alignment}
          onPress={() => onChange?.(name)}
        />
      ))}
    </BarRow>
  )
}
