/*
 * Supplies the texts for tasks shown as rows: their dates, checklist, cover image and selection
 * box. Several are patterns whose placeholders are filled with a date or a task's name, so those
 * names must be the same in each language as in the key.
 */
import type { Texts } from '../textRow'

/**
 * The translations put a colon before the date, so that a word such as "Today" fits without
 * changing the grammar around it. The date range reads the same in all languages, and its <2> pair
 * must keep its number. Japanese and Korean place the task's name before the verb.
 */
export const taskRowTexts = {
  // The dates may be "Today" or "Tomorrow".
  'Start {{date}}': { fr: 'Début : {{date}}', ja: '開始：{{date}}', ko: '시작: {{date}}', zh_CN: '开始：{{date}}', pt_BR: 'Início: {{date}}', it: 'Inizio: {{date}}', cy: 'Dechrau: {{date}}' },
  'Due {{date}}': { fr: 'Échéance : {{date}}', ja: '期限：{{date}}', ko: '마감: {{date}}', zh_CN: '截止：{{date}}', pt_BR: 'Prazo: {{date}}', it: 'Scadenza: {{date}}', cy: 'Dyddiad cau: {{date}}' },
  '{{startDate}} - <2>{{endDate}}</2>': {
    fr: '{{startDate}} - <2>{{endDate}}</2>',
    ja: '{{startDate}} - <2>{{endDate}}</2>',
    ko: '{{startDate}} - <2>{{endDate}}</2>',
    zh_CN: '{{startDate}} - <2>{{endDate}}</2>',
    pt_BR: '{{startDate}} - <2>{{endDate}}</2>',
    it: '{{startDate}} - <2>{{endDate}}</2>',
    cy: '{{startDate}} - <2>{{endDate}}</2>',
  },
  Checklist: { fr: 'Checklist', ja: 'チェックリスト', ko: '체크리스트', zh_CN: '清单', pt_BR: 'Checklist', it: 'Checklist', cy: 'Rhestr wirio' },
  'Larger cover image': {
    fr: 'Agrandir l’image de couverture',
    ja: 'カバー画像を大きく表示',
    ko: '커버 이미지 크게 보기',
    zh_CN: '放大封面图片',
    pt_BR: 'Imagem de capa maior',
    it: 'Immagine di copertina più grande',
    cy: 'Delwedd clawr fwy',
  },
  // For screen readers: the box that selects a task, beside the one that completes it.
  'Select {{taskName}}': {
    fr: 'Sélectionner {{taskName}}',
    ja: '「{{taskName}}」を選択',
    ko: '{{taskName}} 선택',
    zh_CN: '选择 {{taskName}}',
    pt_BR: 'Selecionar {{taskName}}',
    it: 'Seleziona {{taskName}}',
    cy: 'Dewis {{taskName}}',
  },
} satisfies Texts
