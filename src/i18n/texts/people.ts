/*
 * Supplies short labels for a person's presence, for the status they show with its end, and for
 * colour themes, each in seven languages. The English text is itself the key of its row, and no
 * row here has an entry for English. Nothing is computed: the table is a constant object.
 */
import type { Texts } from '../textRow'

/**
 * With satisfies the rows are checked against Texts while the constant keeps its own exact keys,
 * where an annotation would give it the type Texts instead. Never has to answer when a status
 * ends, so Japanese and Korean say "none" there. Online and Offline at the end are presence words,
 * not themes.
 */
export const peopleTexts = {
  // The status that others see beside a name, and when it ends.
  Away: { fr: 'Absent', ja: '離席中', ko: '자리 비움', zh_CN: '离开', pt_BR: 'Ausente', it: 'Assente', cy: 'I ffwrdd' },
  Busy: { fr: 'Indisponible', ja: '取り込み中', ko: '바쁨', zh_CN: '忙碌', pt_BR: 'Indisponível', it: 'Non disponibile', cy: 'Prysur' },
  Never: { fr: 'Jamais', ja: 'なし', ko: '없음', zh_CN: '从不', pt_BR: 'Nunca', it: 'Mai', cy: 'Byth' },
  'This week': { fr: 'Cette semaine', ja: '今週', ko: '이번 주', zh_CN: '本周', pt_BR: 'Esta semana', it: 'Questa settimana', cy: 'Yr wythnos hon' },
  Custom: { fr: 'Personnalisé', ja: 'カスタム', ko: '사용자 지정', zh_CN: '自定义', pt_BR: 'Personalizado', it: 'Personalizzato', cy: 'Cyfaddas' },
  'In a meeting': { fr: 'En réunion', ja: '会議中', ko: '회의 중', zh_CN: '开会中', pt_BR: 'Em reunião', it: 'In riunione', cy: 'Mewn cyfarfod' },
  'On lunch': { fr: 'En pause déjeuner', ja: '昼休み中', ko: '점심시간', zh_CN: '午休中', pt_BR: 'Em horário de almoço', it: 'In pausa pranzo', cy: 'Ar egwyl ginio' },
  'Out of office': { fr: 'Hors du bureau', ja: '外出中', ko: '부재중', zh_CN: '外出中', pt_BR: 'Fora do escritório', it: 'Fuori ufficio', cy: 'Allan o’r swyddfa' },

  // Colour themes
  Modern: { fr: 'Moderne', ja: 'モダン', ko: '모던', zh_CN: '现代', pt_BR: 'Moderno', it: 'Moderno', cy: 'Modern' },
  Classic: { fr: 'Classique', ja: 'クラシック', ko: '클래식', zh_CN: '经典', pt_BR: 'Clássico', it: 'Classico', cy: 'Clasurol' },
  Outline: { fr: 'Contour', ja: 'アウトライン', ko: '윤곽선', zh_CN: '轮廓', pt_BR: 'Contorno', it: 'Contorno', cy: 'Amlinell' },
  Neon: { fr: 'Néon', ja: 'ネオン', ko: '네온', zh_CN: '霓虹', pt_BR: 'Neon', it: 'Neon', cy: 'Neon' },
  Online: {
    fr: 'En ligne',
    ja: 'オンライン',
    ko: '온라인',
    zh_CN: '在线',
    pt_BR: 'Online',
    it: 'Online',
    cy: 'Ar-lein',
  },
  Offline: {
    fr: 'Hors ligne',
    ja: 'オフライン',
    ko: '오프라인',
    zh_CN: '离线',
    pt_BR: 'Offline',
    it: 'Offline',
    cy: 'All-lein',
  },
} satisfies Texts
