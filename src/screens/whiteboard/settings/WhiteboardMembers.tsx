import { useTranslation } from '../../../i18n/useTranslation'
import { DetailsRow } from '../../../ui/documents/details/DetailsRow'
import { DetailsSection } from '../../../ui/documents/details/DetailsSection'
import { MembersAvatars } from './MembersAvatars'
import type { SectionProps } from './sectionProps'

export function WhiteboardMembers(section: SectionProps) {
  const { t } = useTranslation()
  return (
    <DetailsSection icon="users">
      <DetailsRow label={t('Whiteboard Members')} isHeading />
      <MembersAvatars {...section} />
    </DetailsSection>
  )
}
