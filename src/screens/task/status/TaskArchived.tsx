import { memo } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import type { SectionProps } from '../info/sectionProps'
import { FinishedCard } from './FinishedCard'
import { StatusLink } from './StatusLink'

export const TaskArchived = memo((section: SectionProps) => {
  const { t } = useTranslation()
  return (
    <FinishedCard section={section} event="archived" icon="archive" title={t('Task archived!')}>
      <StatusLink section={section} status="COMPLETED" label={t('Unarchive')} />
    </FinishedCard>
  )
})
