import type { Texts } from '../textRow'

/** Lists of tasks by day and week: the calendar and the archive. */
export const weekTexts = {
  'This Week': { fr: 'Cette semaine', ja: '今週', ko: '이번 주', zh_CN: '本周', pt_BR: 'Esta semana', it: 'Questa settimana', cy: 'Yr wythnos hon' },
  'Next Week': { fr: 'Semaine prochaine', ja: '来週', ko: '다음 주', zh_CN: '下周', pt_BR: 'Próxima semana', it: 'Settimana prossima', cy: 'Yr wythnos nesaf' },
  Overdue: { fr: 'En retard', ja: '期限切れ', ko: '기한 지남', zh_CN: '已逾期', pt_BR: 'Atrasadas', it: 'In ritardo', cy: 'Hwyr' },
  'No Tasks': { fr: 'Aucune tâche', ja: 'タスクはありません', ko: '작업 없음', zh_CN: '没有任务', pt_BR: 'Nenhuma tarefa', it: 'Nessuna attività', cy: 'Dim tasgau' },
  'Start Date': { fr: 'Date de début', ja: '開始日', ko: '시작일', zh_CN: '开始日期', pt_BR: 'Data de início', it: 'Data di inizio', cy: 'Dyddiad dechrau' },
  'Due Date': { fr: 'Échéance', ja: '期限', ko: '마감일', zh_CN: '截止日期', pt_BR: 'Prazo', it: 'Scadenza', cy: 'Dyddiad cau' },
  'This view is read-only': {
    fr: 'Cette vue est en lecture seule',
    ja: 'この表示は閲覧専用です',
    ko: '이 보기는 읽기 전용입니다',
    zh_CN: '此视图为只读',
    pt_BR: 'Esta visualização é somente leitura',
    it: 'Questa vista è di sola lettura',
    cy: 'Mae’r olwg hon yn ddarllen yn unig',
  },
  "You can't move tasks to Overdue": {
    fr: 'Vous ne pouvez pas déplacer de tâches vers « En retard »',
    ja: 'タスクを「期限切れ」に移動することはできません',
    ko: '작업을 ‘기한 지남’으로 옮길 수 없습니다',
    zh_CN: '您不能将任务移到“已逾期”',
    pt_BR: 'Não é possível mover tarefas para “Atrasadas”',
    it: 'Non puoi spostare attività in “In ritardo”',
    cy: 'Ni allwch symud tasgau i ‘Hwyr’',
  },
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
