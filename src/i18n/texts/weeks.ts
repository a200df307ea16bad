import type { Texts } from '../textRow'

/** Lists of tasks by day and week: the calendar and the archive. */
export const weekTexts = {
  'This Week': { fr: 'Cette semaine', ja: '今週', ko: '이번 주', zh_CN: '本周', pt_BR: 'Esta semana', it: 'Questa settimana', cy: 'Yr wythnos hon' },
  'Next Week': { fr: 'Semaine prochaine', ja: '来週', ko: '다음 주', zh_CN: '下周', pt_BR: 'Próxima semana', it: 'Settimana prossima', cy: 'Yr wythnos nesaf' },
  Overdue: { fr: 'En retard', ja: '期限切れ', ko: '기한 지남', zh_CN: '已逾期', pt_BR: 'Atrasadas', it: 'In ritardo', cy: 'Hwyr' },
  'No Tasks': { fr: 'Aucune tâche', ja: 'タスクはありません', ko: '작업 없음', zh_CN: '没有任务', pt_BR: 'Nenhuma tarefa', it: 'Nessuna attività', cy: 'Dim tasgau' },
  '<0>{{dayString}}</0><1>{{dateString}}</1>': {
    fr: '<0>{{dayString}}</0><1>{{dateString}}</1>',
    ja: '<1>{{dateString}}</1><0>（{{dayString}}）</0>',
    ko: '<0>{{dayString}}</0><1>{{dateString}}</1>',
    zh_CN: '<0>{{dayString}}</0><1>{{dateString}}</1>',
    pt_BR: '<0>{{dayString}}</0><1>{{dateString}}</1>',
    it: '<0>{{dayString}}</0><1>{{dateString}}</1>',
    cy: '<0>{{dayString}}</0><1>{{dateString}}</1>',
  },
} satisfies Texts
