import { valueXml } from '../../../../i18n/valueXml'
import type { Sentences } from '../../../sentences'
import type { ImportantDate } from '../../taskAttributes'
import type { Change, Markup } from './taskFeedData'

type Due = Markup<'dueAtText' | 'oldDueAtText'>
type Start = Markup<'startAtText' | 'oldStartAtText'>
type Important = Change<ImportantDate> & Markup<'date' | 'oldDate'>

export const taskDateSentences: Sentences<never> = {
  UPDATE_DUE_AT: ({ oldDueAtText: oldDate, dueAtText: date }: Due, t) => {
    if (!date) return oldDate ? t('Removed due date ({{oldDate}}).', { oldDate }) : false
    return oldDate
      ? t('Changed due date from {{oldDate}} to {{date}}.', { oldDate, date })
      : t('Set due date to {{date}}.', { date })
  },
  UPDATE_START_AT: ({ oldStartAtText: oldDate, startAtText: date }: Start, t) => {
    if (!date) return oldDate ? t('Removed start date ({{oldDate}}).', { oldDate }) : false
    return oldDate
      ? t('Changed start date from {{oldDate}} to {{date}}.', { oldDate, date })
      : t('Set start date to {{date}}.', { date })
  },
  UPDATE_IMPORTANT_DATE_ADD: ({ value, date }: Important, t) =>
    t('Added important date {{importantDateName}}, {{date}}.', {
      importantDateName: valueXml(value.notes),
      date,
    }),
  UPDATE_IMPORTANT_DATE_REMOVE: ({ value, date }: Important, t) =>
    t('Removed important date {{importantDateName}}, ({{date}}).', {
      importantDateName: valueXml(value.notes),
      date,
    }),
  UPDATE_IMPORTANT_DATE_UPDATE_DATE: ({ value, oldDate, date }: Important, t) =>
    t('Changed date of {{importantDateName}} from {{oldDate}} to {{date}}.', {
      importantDateName: valueXml(value.notes),
      oldDate,
      date,
    }),
  UPDATE_IMPORTANT_DATE_UPDATE_NOTES: ({ oldValue, value }: Important, t) =>
    t('Changed name of important date from {{oldImportantDateName}} to {{importantDateName}}.', {
      oldImportantDateName: valueXml(oldValue.notes),
      importantDateName: valueXml(value.notes),
    }),
}
