import type { Texts } from '../textRow'

/** The columns of cards on task boards, in My Planner and in the urgency lists. */
export const boardColumnTexts = {
  Uncategorized: {
    fr: 'Sans catégorie',
    ja: 'カテゴリーなし',
    ko: '카테고리 없음',
    zh_CN: '未分类',
    pt_BR: 'Sem categoria',
    it: 'Senza categoria',
    cy: 'Heb gategori',
  },
  'Add new tasks here': {
    fr: 'Ajoutez de nouvelles tâches ici',
    ja: 'ここに新しいタスクを追加',
    ko: '여기에 새 작업을 추가하세요',
    zh_CN: '在此处添加新任务',
    pt_BR: 'Adicione novas tarefas aqui',
    it: 'Aggiungi qui le nuove attività',
    cy: 'Ychwanegwch dasgau newydd yma',
  },
  // For screen readers: opens the category's form.
  'Edit {{groupName}}': {
    fr: 'Modifier {{groupName}}',
    ja: '「{{groupName}}」を編集',
    ko: '{{groupName}} 편집',
    zh_CN: '编辑 {{groupName}}',
    pt_BR: 'Editar {{groupName}}',
    it: 'Modifica {{groupName}}',
    cy: 'Golygu {{groupName}}',
  },
} satisfies Texts
