import type { Texts } from '../textRow'

/** The rows of branches in lists. */
export const branchTexts = {
  Branch: { fr: 'Branche', ja: 'ブランチ', ko: '가지', zh_CN: '分支', pt_BR: 'Ramo', it: 'Ramo', cy: 'Cangen' },
  EDIT: { fr: 'MODIFIER', ja: '編集', ko: '편집', zh_CN: '编辑', pt_BR: 'EDITAR', it: 'MODIFICA', cy: 'GOLYGU' },
  Delete: { fr: 'Supprimer', ja: '削除', ko: '삭제', zh_CN: '删除', pt_BR: 'Excluir', it: 'Elimina', cy: 'Dileu' },
  Save: { fr: 'Enregistrer', ja: '保存', ko: '저장', zh_CN: '保存', pt_BR: 'Salvar', it: 'Salva', cy: 'Cadw' },
} satisfies Texts
