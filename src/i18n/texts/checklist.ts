/*
 * Labels for a checklist entry and for adding one. Neither takes a number or a name, so each
 * language needs just one plain string per row.
 */
import type { Texts } from '../textRow'

export const checklistTexts = {
  'Add checklist item': {
    fr: 'Ajouter un élément de checklist',
    ja: 'チェックリスト項目を追加',
    ko: '체크리스트 항목 추가',
    zh_CN: '添加清单项',
    pt_BR: 'Adicionar item à checklist',
    it: 'Aggiungi elemento alla checklist',
    cy: 'Ychwanegu eitem rhestr wirio',
  },
  'Checklist item': {
    fr: 'Élément de checklist',
    ja: 'チェックリスト項目',
    ko: '체크리스트 항목',
    zh_CN: '清单项',
    pt_BR: 'Item da checklist',
    it: 'Elemento della checklist',
    cy: 'Eitem rhestr wirio',
  },
} satisfies Texts
