/*
 * Supplies the labels for a task's start and due dates, its repetition and its reminders. Some
 * rows are whole labels, while others are pieces that stand beside input fields, so they must read
 * well next to a number or a unit that the row itself doesn't contain.
 */
import type { Texts } from '../textRow'

/**
 * The repeat row is read in pieces, as in "Repeats every", 2, "week(s)". The units carry no count,
 * so "(s)" covers one and many; Welsh needs no such mark, as its nouns stay singular after a
 * number. French and Japanese name the interval instead of starting a sentence, which still fits
 * the fields that follow. 'Add Reminder' has a capital R, and keys are case-sensitive, so it is a
 * different key from 'Add reminder' in the table of reminder texts, and their Italian wording
 * differs too.
 */
export const taskDateTexts = {
  Start: { fr: 'Début', ja: '開始', ko: '시작', zh_CN: '开始', pt_BR: 'Início', it: 'Inizio', cy: 'Dechrau' },
  Due: { fr: 'Échéance', ja: '期限', ko: '마감', zh_CN: '截止', pt_BR: 'Prazo', it: 'Scadenza', cy: 'Dyddiad cau' },
  'No start date': {
    fr: 'Aucune date de début',
    ja: '開始日なし',
    ko: '시작일 없음',
    zh_CN: '无开始日期',
    pt_BR: 'Sem data de início',
    it: 'Nessuna data di inizio',
    cy: 'Dim dyddiad dechrau',
  },
  'No due date': {
    fr: 'Aucune échéance',
    ja: '期限なし',
    ko: '마감일 없음',
    zh_CN: '无截止日期',
    pt_BR: 'Sem prazo',
    it: 'Nessuna data di scadenza',
    cy: 'Dim dyddiad cau',
  },

  'Add Repeat': {
    fr: 'Ajouter une répétition',
    ja: '繰り返しを追加',
    ko: '반복 추가',
    zh_CN: '添加重复',
    pt_BR: 'Adicionar repetição',
    it: 'Aggiungi una ripetizione',
    cy: 'Ychwanegu ailadrodd',
  },
  Repeats: { fr: 'Répétition', ja: '繰り返し', ko: '반복', zh_CN: '重复', pt_BR: 'Repetição', it: 'Ripetizione', cy: 'Ailadrodd' },
  // A number and a unit follow, in fields of their own.
  'Repeats every': {
    fr: 'Intervalle de répétition',
    ja: '繰り返しの間隔',
    ko: '반복 간격',
    zh_CN: '重复间隔',
    pt_BR: 'Repete a cada',
    it: 'Si ripete ogni',
    cy: 'Yn ailadrodd bob',
  },
  'weekday(s)': { fr: 'jour(s) ouvré(s)', ja: '平日', ko: '평일', zh_CN: '个工作日', pt_BR: 'dia(s) útil(eis)', it: 'giorno/i lavorativo/i', cy: 'diwrnod gwaith' },
  'week(s)': { fr: 'semaine(s)', ja: '週間', ko: '주', zh_CN: '周', pt_BR: 'semana(s)', it: 'settimana/e', cy: 'wythnos' },
  'month(s)': { fr: 'mois', ja: 'か月', ko: '개월', zh_CN: '个月', pt_BR: 'mês(es)', it: 'mese/i', cy: 'mis' },
  'year(s)': { fr: 'an(s)', ja: '年', ko: '년', zh_CN: '年', pt_BR: 'ano(s)', it: 'anno/i', cy: 'blwyddyn' },
  Number: { fr: 'Nombre', ja: '数', ko: '숫자', zh_CN: '数字', pt_BR: 'Número', it: 'Numero', cy: 'Nifer' },
  Unit: { fr: 'Unité', ja: '単位', ko: '단위', zh_CN: '单位', pt_BR: 'Unidade', it: 'Unità', cy: 'Uned' },

  'Add Reminder': {
    fr: 'Ajouter un rappel',
    ja: 'リマインダーを追加',
    ko: '미리 알림 추가',
    zh_CN: '添加提醒',
    pt_BR: 'Adicionar lembrete',
    it: 'Aggiungi un promemoria',
    cy: 'Ychwanegu nodyn atgoffa',
  },
  'Remove reminder': {
    fr: 'Supprimer le rappel',
    ja: 'リマインダーを削除',
    ko: '미리 알림 삭제',
    zh_CN: '删除提醒',
    pt_BR: 'Excluir lembrete',
    it: 'Elimina il promemoria',
    cy: 'Dileu’r nodyn atgoffa',
  },
  // The time before the date follows, in fields of its own.
  'Remind me': { fr: 'Me le rappeler', ja: '通知：', ko: '알림:', zh_CN: '提醒我', pt_BR: 'Lembrar-me', it: 'Ricordamelo', cy: 'Fy atgoffa' },
} satisfies Texts
