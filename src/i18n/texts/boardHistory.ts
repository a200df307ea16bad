import type { Texts } from '../textRow'

/** What has happened on a task board. The sentences themselves are those of `taskFeed`. */
export const boardHistoryTexts = {
  // "Show [Comments]", and below it "for [a person]"
  for: { fr: 'de', ja: '対象', ko: '대상', zh_CN: '人员', pt_BR: 'de', it: 'di', cy: 'ar gyfer' },

  // Kinds of entries
  'All activity': { fr: 'Toute l’activité', ja: 'すべてのアクティビティ', ko: '모든 활동', zh_CN: '所有动态', pt_BR: 'Todas as atividades', it: 'Tutta la cronologia', cy: 'Pob gweithgaredd' },
  Comments: { fr: 'Commentaires', ja: 'コメント', ko: '댓글', zh_CN: '评论', pt_BR: 'Comentários', it: 'Commenti', cy: 'Sylwadau' },
  'Task completion': { fr: 'Tâches terminées', ja: 'タスクの完了', ko: '작업 완료', zh_CN: '任务完成', pt_BR: 'Conclusão de tarefas', it: 'Attività completate', cy: 'Cwblhau tasgau' },
  Checklists: { fr: 'Checklists', ja: 'チェックリスト', ko: '체크리스트', zh_CN: '清单', pt_BR: 'Checklists', it: 'Checklist', cy: 'Rhestrau gwirio' },
  Dates: { fr: 'Dates', ja: '日付', ko: '날짜', zh_CN: '日期', pt_BR: 'Datas', it: 'Date', cy: 'Dyddiadau' },
  'Task created': { fr: 'Tâches créées', ja: 'タスクの作成', ko: '작업 생성', zh_CN: '任务创建', pt_BR: 'Criação de tarefas', it: 'Attività create', cy: 'Creu tasgau' },
  Assignments: { fr: 'Attributions', ja: '割り当て', ko: '배정', zh_CN: '分配', pt_BR: 'Atribuições', it: 'Assegnazioni', cy: 'Neilltuo' },
  'Task progress': { fr: 'Avancement', ja: '進捗', ko: '진행률', zh_CN: '任务进度', pt_BR: 'Progresso das tarefas', it: 'Avanzamento', cy: 'Cynnydd tasgau' },

  // What the list says
  'Unseen history': {
    fr: 'Historique non consulté',
    ja: '未読の履歴',
    ko: '확인하지 않은 기록',
    zh_CN: '未查看的历史',
    pt_BR: 'Histórico não visto',
    it: 'Cronologia non vista',
    cy: 'Hanes heb ei weld',
  },
  'There is no activity to show.': {
    fr: 'Aucune activité à afficher.',
    ja: '表示するアクティビティはありません。',
    ko: '표시할 활동이 없습니다.',
    zh_CN: '没有可显示的动态。',
    pt_BR: 'Não há atividades para mostrar.',
    it: 'Non c’è nulla da mostrare.',
    cy: 'Nid oes gweithgaredd i’w ddangos.',
  },
  'Unable to load Task Board activity. Please check your internet connection.': {
    fr: 'Impossible de charger l’activité du tableau de tâches. Vérifiez votre connexion Internet.',
    ja: 'タスクボードのアクティビティを読み込めません。インターネット接続を確認してください。',
    ko: '작업 보드 활동을 불러올 수 없습니다. 인터넷 연결을 확인해 주세요.',
    zh_CN: '无法加载任务板动态。请检查您的网络连接。',
    pt_BR: 'Não foi possível carregar as atividades do quadro de tarefas. Verifique sua conexão com a internet.',
    it: 'Impossibile caricare la cronologia della bacheca. Controlla la connessione a Internet.',
    cy: 'Ni ellir llwytho gweithgaredd y bwrdd tasgau. Gwiriwch eich cysylltiad â’r rhyngrwyd.',
  },
  "a task you don't have access to": {
    fr: 'une tâche à laquelle vous n’avez pas accès',
    ja: 'アクセス権のないタスク',
    ko: '접근 권한이 없는 작업',
    zh_CN: '您无权访问的任务',
    pt_BR: 'uma tarefa à qual você não tem acesso',
    it: 'un’attività a cui non hai accesso',
    cy: 'tasg nad oes gennych fynediad iddi',
  },
  '+{{taskFeedItemsLength}} more': {
    fr: '+{{taskFeedItemsLength}} de plus',
    ja: '他{{taskFeedItemsLength}}件',
    ko: '+{{taskFeedItemsLength}}개 더 보기',
    zh_CN: '还有 {{taskFeedItemsLength}} 条',
    pt_BR: '+{{taskFeedItemsLength}} mais',
    it: '+{{taskFeedItemsLength}}',
    cy: '+{{taskFeedItemsLength}} arall',
  },
} satisfies Texts
