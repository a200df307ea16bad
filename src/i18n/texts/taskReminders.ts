/*
 * Supplies the texts for a list of reminders: its heading, the labels for adding one and its
 * notes, and the line that joins its day and time.
 */
import type { Texts } from '../textRow'

/**
 * Placeholder names must stay as in the key, while the joining word is free: French has "à",
 * Italian and Welsh a comma, Japanese a space.
 */
export const taskReminderTexts = {
  Reminders: {
    fr: 'Rappels',
    ja: 'リマインダー',
    ko: '미리 알림',
    zh_CN: '提醒',
    pt_BR: 'Lembretes',
    it: 'Promemoria',
    cy: 'Nodiadau atgoffa',
  },
  'Add reminder': {
    fr: 'Ajouter un rappel',
    ja: 'リマインダーを追加',
    ko: '미리 알림 추가',
    zh_CN: '添加提醒',
    pt_BR: 'Adicionar lembrete',
    it: 'Aggiungi promemoria',
    cy: 'Ychwanegu nodyn atgoffa',
  },
  'Add reminder notes': {
    fr: 'Ajoutez des notes au rappel',
    ja: 'リマインダーのメモを追加',
    ko: '미리 알림 메모 추가',
    zh_CN: '添加提醒备注',
    pt_BR: 'Adicione notas ao lembrete',
    it: 'Aggiungi note al promemoria',
    cy: 'Ychwanegu nodiadau at y nodyn atgoffa',
  },
  // The day and the time of a reminder.
  '{{date}} at {{time}}': {
    fr: '{{date}} à {{time}}',
    ja: '{{date}} {{time}}',
    ko: '{{date}} {{time}}',
    zh_CN: '{{date}} {{time}}',
    pt_BR: '{{date}} às {{time}}',
    it: '{{date}}, {{time}}',
    cy: '{{date}}, {{time}}',
  },
} satisfies Texts
