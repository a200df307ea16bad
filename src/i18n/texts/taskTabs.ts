import type { Texts } from '../textRow'

export const taskTabTexts = {
  Notes: { fr: 'Notes', ja: 'メモ', ko: '메모', zh_CN: '备注', pt_BR: 'Notas', it: 'Note', cy: 'Nodiadau' },
  Attach: { fr: 'Fichiers', ja: '添付', ko: '첨부', zh_CN: '附件', pt_BR: 'Anexos', it: 'Allegati', cy: 'Atodi' },
} satisfies Texts
