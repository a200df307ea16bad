import type { Texts } from '../textRow'

/** The bar that formats text. Screen readers say most of these. */
export const richTextTexts = {
  Bold: { fr: 'Gras', ja: '太字', ko: '굵게', zh_CN: '粗体', pt_BR: 'Negrito', it: 'Grassetto', cy: 'Trwm' },
  Italic: { fr: 'Italique', ja: '斜体', ko: '기울임꼴', zh_CN: '斜体', pt_BR: 'Itálico', it: 'Corsivo', cy: 'Italig' },
  Underline: { fr: 'Souligné', ja: '下線', ko: '밑줄', zh_CN: '下划线', pt_BR: 'Sublinhado', it: 'Sottolineato', cy: 'Tanlinellu' },
  'Text size': { fr: 'Taille du texte', ja: '文字サイズ', ko: '글자 크기', zh_CN: '文字大小', pt_BR: 'Tamanho do texto', it: 'Dimensione del testo', cy: 'Maint y testun' },
  'Text size: {{size}}': {
    fr: 'Taille du texte : {{size}}',
    ja: '文字サイズ：{{size}}',
    ko: '글자 크기: {{size}}',
    zh_CN: '文字大小：{{size}}',
    pt_BR: 'Tamanho do texto: {{size}}',
    it: 'Dimensione del testo: {{size}}',
    cy: 'Maint y testun: {{size}}',
  },
  'Text color': { fr: 'Couleur du texte', ja: '文字の色', ko: '글자 색', zh_CN: '文字颜色', pt_BR: 'Cor do texto', it: 'Colore del testo', cy: 'Lliw’r testun' },
  CANCEL: { fr: 'ANNULER', ja: 'キャンセル', ko: '취소', zh_CN: '取消', pt_BR: 'CANCELAR', it: 'ANNULLA', cy: 'CANSLO' },

  Alignment: { fr: 'Alignement', ja: '配置', ko: '정렬', zh_CN: '对齐方式', pt_BR: 'Alinhamento', it: 'Allineamento', cy: 'Aliniad' },
  'Align left': { fr: 'Aligner à gauche', ja: '左揃え', ko: '왼쪽 정렬', zh_CN: '左对齐', pt_BR: 'Alinhar à esquerda', it: 'Allinea a sinistra', cy: 'Alinio i’r chwith' },
  'Align center': { fr: 'Centrer', ja: '中央揃え', ko: '가운데 정렬', zh_CN: '居中对齐', pt_BR: 'Centralizar', it: 'Allinea al centro', cy: 'Alinio i’r canol' },
  'Align right': { fr: 'Aligner à droite', ja: '右揃え', ko: '오른쪽 정렬', zh_CN: '右对齐', pt_BR: 'Alinhar à direita', it: 'Allinea a destra', cy: 'Alinio i’r dde' },

  'Dark blue': { fr: 'Bleu foncé', ja: '濃い青', ko: '진한 파란색', zh_CN: '深蓝色', pt_BR: 'Azul-escuro', it: 'Blu scuro', cy: 'Glas tywyll' },
  Blue: { fr: 'Bleu', ja: '青', ko: '파란색', zh_CN: '蓝色', pt_BR: 'Azul', it: 'Blu', cy: 'Glas' },
  Cyan: { fr: 'Cyan', ja: 'シアン', ko: '청록색', zh_CN: '青色', pt_BR: 'Ciano', it: 'Ciano', cy: 'Gwyrddlas' },
  Green: { fr: 'Vert', ja: '緑', ko: '초록색', zh_CN: '绿色', pt_BR: 'Verde', it: 'Verde', cy: 'Gwyrdd' },
  Orange: { fr: 'Orange', ja: 'オレンジ', ko: '주황색', zh_CN: '橙色', pt_BR: 'Laranja', it: 'Arancione', cy: 'Oren' },
  Brown: { fr: 'Marron', ja: '茶色', ko: '갈색', zh_CN: '棕色', pt_BR: 'Marrom', it: 'Marrone', cy: 'Brown' },
  Red: { fr: 'Rouge', ja: '赤', ko: '빨간색', zh_CN: '红色', pt_BR: 'Vermelho', it: 'Rosso', cy: 'Coch' },
  Pink: { fr: 'Rose', ja: 'ピンク', ko: '분홍색', zh_CN: '粉色', pt_BR: 'Rosa', it: 'Rosa', cy: 'Pinc' },
  Purple: { fr: 'Violet', ja: '紫', ko: '보라색', zh_CN: '紫色', pt_BR: 'Roxo', it: 'Viola', cy: 'Porffor' },
  White: { fr: 'Blanc', ja: '白', ko: '흰색', zh_CN: '白色', pt_BR: 'Branco', it: 'Bianco', cy: 'Gwyn' },
  Gray: { fr: 'Gris', ja: 'グレー', ko: '회색', zh_CN: '灰色', pt_BR: 'Cinza', it: 'Grigio', cy: 'Llwyd' },
  Black: { fr: 'Noir', ja: '黒', ko: '검은색', zh_CN: '黑色', pt_BR: 'Preto', it: 'Nero', cy: 'Du' },
} satisfies Texts
