import type { Texts } from '../textRow'

/** The panel that narrows lists of tasks. */
export const filterTexts = {
  Filters: { fr: 'Filtres', ja: 'フィルター', ko: '필터', zh_CN: '筛选', pt_BR: 'Filtros', it: 'Filtri', cy: 'Hidlyddion' },
  'Filters in effect: {{number}}': {
    fr: 'Filtres actifs : {{number}}',
    ja: '適用中のフィルター：{{number}}件',
    ko: '적용 중인 필터: {{number}}개',
    zh_CN: '生效的筛选条件：{{number}} 个',
    pt_BR: 'Filtros ativos: {{number}}',
    it: 'Filtri attivi: {{number}}',
    cy: 'Hidlyddion ar waith: {{number}}',
  },
  // Stands beside the title, so it needn't repeat it.
  'Clear Filters': {
    fr: 'Effacer les filtres',
    ja: 'すべて解除',
    ko: '필터 지우기',
    zh_CN: '清除筛选',
    pt_BR: 'Limpar filtros',
    it: 'Cancella filtri',
    cy: 'Clirio popeth',
  },

  'Your filter hides the new task.': {
    fr: 'Votre filtre masque la nouvelle tâche.',
    ja: '新しいタスクはフィルターで非表示になっています。',
    ko: '필터 때문에 새 작업이 보이지 않습니다.',
    zh_CN: '筛选条件隐藏了新任务。',
    pt_BR: 'Seu filtro oculta a nova tarefa.',
    it: 'Il filtro nasconde la nuova attività.',
    cy: 'Mae eich hidlydd yn cuddio’r dasg newydd.',
  },

  // The kinds of filters
  Keywords: { fr: 'Mots-clés', ja: 'キーワード', ko: '키워드', zh_CN: '关键词', pt_BR: 'Palavras-chave', it: 'Parole chiave', cy: 'Allweddeiriau' },
  Assignees: { fr: 'Attribuée à', ja: '担当者', ko: '담당자', zh_CN: '负责人', pt_BR: 'Responsáveis', it: 'Assegnatari', cy: 'Neilltuwyd i' },
  Effort: { fr: 'Effort', ja: '作業量', ko: '작업량', zh_CN: '工作量', pt_BR: 'Esforço', it: 'Impegno', cy: 'Ymdrech' },
  Importance: { fr: 'Importance', ja: '重要度', ko: '중요도', zh_CN: '重要程度', pt_BR: 'Importância', it: 'Importanza', cy: 'Pwysigrwydd' },
  Urgency: { fr: 'Urgence', ja: '緊急度', ko: '긴급도', zh_CN: '紧急程度', pt_BR: 'Urgência', it: 'Urgenza', cy: 'Brys' },
  Status: { fr: 'Statut', ja: 'ステータス', ko: '상태', zh_CN: '状态', pt_BR: 'Status', it: 'Stato', cy: 'Statws' },

  'Filter by Task Boards': {
    fr: 'Filtrer par tableau de tâches',
    ja: 'タスクボードで絞り込む',
    ko: '작업 보드로 필터링',
    zh_CN: '按任务板筛选',
    pt_BR: 'Filtrar por quadro de tarefas',
    it: 'Filtra per bacheca delle attività',
    cy: 'Hidlo yn ôl bwrdd tasgau',
  },
  'Filter by task name and notes': {
    fr: 'Filtrer par nom et notes des tâches',
    ja: 'タスクの名前とメモで絞り込む',
    ko: '작업 이름과 메모로 필터링',
    zh_CN: '按任务名称和备注筛选',
    pt_BR: 'Filtrar por nome e notas da tarefa',
    it: 'Filtra per nome e note dell’attività',
    cy: 'Hidlo yn ôl enw a nodiadau’r dasg',
  },
  'Filter by assignee name': {
    fr: 'Filtrer par nom de personne',
    ja: '担当者の名前で絞り込む',
    ko: '담당자 이름으로 필터링',
    zh_CN: '按负责人姓名筛选',
    pt_BR: 'Filtrar por nome do responsável',
    it: 'Filtra per nome dell’assegnatario',
    cy: 'Hidlo yn ôl enw’r person',
  },
  'Filter by task tags': {
    fr: 'Filtrer par étiquette',
    ja: 'タスクのタグで絞り込む',
    ko: '작업 태그로 필터링',
    zh_CN: '按任务标签筛选',
    pt_BR: 'Filtrar por etiqueta da tarefa',
    it: 'Filtra per etichetta dell’attività',
    cy: 'Hidlo yn ôl tagiau’r dasg',
  },
  // Of the tags, people or keywords that were chosen.
  'Must match all': {
    fr: 'Exiger toutes les correspondances',
    ja: 'すべてに一致',
    ko: '모두 일치해야 함',
    zh_CN: '必须全部匹配',
    pt_BR: 'Exigir todas as correspondências',
    it: 'Richiedi tutte le corrispondenze',
    cy: 'Rhaid cyfateb i bob un',
  },

  // What can be chosen
  Unscheduled: { fr: 'Non planifié', ja: '未定', ko: '계획 없음', zh_CN: '未计划', pt_BR: 'Não planejado', it: 'Non pianificato', cy: 'Heb ei gynllunio' },
  Medium: { fr: 'Moyen', ja: '中', ko: '중', zh_CN: '中', pt_BR: 'Médio', it: 'Medio', cy: 'Canolig' },
  // Of the importance and the urgency.
  High: { fr: 'Élevé', ja: '高い', ko: '높음', zh_CN: '高', pt_BR: 'Alta', it: 'Alta', cy: 'Uchel' },
  'Very High': { fr: 'Très élevé', ja: '非常に高い', ko: '매우 높음', zh_CN: '很高', pt_BR: 'Muito alta', it: 'Molto alta', cy: 'Uchel iawn' },
  'Has Attachments': {
    fr: 'Avec pièces jointes',
    ja: '添付ファイルあり',
    ko: '첨부 파일 있음',
    zh_CN: '有附件',
    pt_BR: 'Com anexos',
    it: 'Con allegati',
    cy: 'Gydag atodiadau',
  },
  Started: { fr: 'Commencé', ja: '開始済み', ko: '시작됨', zh_CN: '已开始', pt_BR: 'Iniciado', it: 'Iniziato', cy: 'Wedi dechrau' },
  Paused: { fr: 'En pause', ja: '一時停止中', ko: '일시 중지됨', zh_CN: '已暂停', pt_BR: 'Pausado', it: 'In pausa', cy: 'Wedi’i seibio' },
  'Choose date...': {
    fr: 'Choisir une date…',
    ja: '日付を選択…',
    ko: '날짜 선택…',
    zh_CN: '选择日期…',
    pt_BR: 'Escolher data…',
    it: 'Scegli la data…',
    cy: 'Dewis dyddiad…',
  },

  // Whose tasks a list shows
  'All tasks for': {
    fr: 'Toutes les tâches :',
    ja: 'すべてのタスク：',
    ko: '모든 작업:',
    zh_CN: '所有任务：',
    pt_BR: 'Todas as tarefas:',
    it: 'Tutte le attività:',
    cy: 'Pob tasg:',
  },
  // Whoever has a task, or has done something on a board.
  Anybody: { fr: 'Tout le monde', ja: '全員', ko: '모든 사람', zh_CN: '所有人', pt_BR: 'Qualquer pessoa', it: 'Chiunque', cy: 'Unrhyw un' },
  Unassigned: { fr: 'Sans attribution', ja: '担当者なし', ko: '담당자 없음', zh_CN: '未分配', pt_BR: 'Sem atribuição', it: 'Senza assegnazione', cy: 'Heb eu neilltuo' },
  '{{name}} (Me)': { fr: '{{name}} (moi)', ja: '{{name}}（自分）', ko: '{{name}} (나)', zh_CN: '{{name}}（我）', pt_BR: '{{name}} (eu)', it: '{{name}} (io)', cy: '{{name}} (fi)' },
  'Choose a user': {
    fr: 'Choisissez une personne',
    ja: 'ユーザーを選択',
    ko: '사용자 선택',
    zh_CN: '选择用户',
    pt_BR: 'Escolha uma pessoa',
    it: 'Scegli una persona',
    cy: 'Dewiswch berson',
  },
} satisfies Texts
