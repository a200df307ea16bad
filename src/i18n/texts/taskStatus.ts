import type { Texts } from '../textRow'

/** How far a task is, and what is said once it is done. */
export const taskStatusTexts = {
  Progress: { fr: 'Avancement', ja: '進捗', ko: '진행률', zh_CN: '进度', pt_BR: 'Progresso', it: 'Progresso', cy: 'Cynnydd' },

  'Task completed!': {
    fr: 'Tâche terminée !',
    ja: 'タスクが完了しました！',
    ko: '작업 완료!',
    zh_CN: '任务已完成！',
    pt_BR: 'Tarefa concluída!',
    it: 'Attività completata!',
    cy: 'Tasg wedi’i chwblhau!',
  },
  Uncomplete: { fr: 'Rouvrir', ja: '未完了に戻す', ko: '완료 취소', zh_CN: '取消完成', pt_BR: 'Reabrir', it: 'Riapri', cy: 'Ailagor' },
  'Archive task': {
    fr: 'Archiver la tâche',
    ja: 'タスクをアーカイブ',
    ko: '작업 보관',
    zh_CN: '归档任务',
    pt_BR: 'Arquivar tarefa',
    it: 'Archivia attività',
    cy: 'Archifo’r dasg',
  },
  'Task archived!': {
    fr: 'Tâche archivée !',
    ja: 'タスクをアーカイブしました！',
    ko: '작업 보관됨!',
    zh_CN: '任务已归档！',
    pt_BR: 'Tarefa arquivada!',
    it: 'Attività archiviata!',
    cy: 'Tasg wedi’i harchifo!',
  },
  Unarchive: {
    fr: 'Désarchiver',
    ja: 'アーカイブを解除',
    ko: '보관 해제',
    zh_CN: '取消归档',
    pt_BR: 'Desarquivar',
    it: 'Ripristina',
    cy: 'Dadarchifo',
  },

  // In the middle of a text: "Congratulations from you"
  you: { fr: 'vous', ja: 'あなた', ko: '회원님', zh_CN: '您', pt_BR: 'você', it: 'tu', cy: 'chi' },
  '<0>Congratulations</0><1> from </1><2>{{firstCongratulatedByName}}</2>': {
    fr: '<0>Félicitations</0><1> de la part de </1><2>{{firstCongratulatedByName}}</2>',
    ja: '<2>{{firstCongratulatedByName}}</2><1>からの</1><0>お祝い</0>',
    ko: '<2>{{firstCongratulatedByName}}</2><1>의 </1><0>축하</0>',
    zh_CN: '<2>{{firstCongratulatedByName}}</2><1> 表示</1><0>祝贺</0>',
    pt_BR: '<0>Parabéns</0><1> de </1><2>{{firstCongratulatedByName}}</2>',
    it: '<0>Congratulazioni</0><1>: </1><2>{{firstCongratulatedByName}}</2>',
    cy: '<0>Llongyfarchiadau</0><1>: </1><2>{{firstCongratulatedByName}}</2>',
  },
} satisfies Texts
