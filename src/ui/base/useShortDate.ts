import { DateUtils, type Instant } from '../../i18n/DateUtils'
import { useTranslation } from '../../i18n/useTranslation'
import { useClockValue } from './useClockValue'

/** When something was, such as "Today 18:00", which is "Yesterday 18:00" from midnight on. */
export function useShortDate(time: Instant | null | undefined): string {
  const { t } = useTranslation()
  return useClockValue(() => (time ? DateUtils.getFormattedDateShort(t, time) : ''))
}
