import type { Texts } from '../textRow'

/** The tasks of a branch of a mind map, its links and its clipboard. */
export const branchTaskTexts = {
  'Add tasks to your branch here': {
    fr: 'Ajoutez ici des tâches à votre branche',
    ja: 'ここでブランチにタスクを追加できます',
    ko: '여기에서 가지에 작업을 추가하세요',
    zh_CN: '在此处为分支添加任务',
    pt_BR: 'Adicione aqui tarefas ao seu ramo',
    it: 'Aggiungi qui le attività al ramo',
    cy: 'Ychwanegwch dasgau at eich cangen yma',
  },
  'Remove Selected Tasks': {
    fr: 'Retirer les tâches sélectionnées',
    ja: '選択したタスクを外す',
    ko: '선택한 작업 제거',
    zh_CN: '移除所选任务',
    pt_BR: 'Remover tarefas selecionadas',
    it: 'Rimuovi le attività selezionate',
    cy: 'Tynnu’r tasgau a ddewiswyd',
  },
  'Type to add a task': {
    fr: 'Saisissez une nouvelle tâche',
    ja: '入力してタスクを追加',
    ko: '입력하여 작업 추가',
    zh_CN: '输入以添加任务',
    pt_BR: 'Digite para adicionar uma tarefa',
    it: 'Scrivi per aggiungere un’attività',
    cy: 'Teipiwch i ychwanegu tasg',
  },
  'Task options': { fr: 'Options de la tâche', ja: 'タスクのオプション', ko: '작업 옵션', zh_CN: '任务选项', pt_BR: 'Opções da tarefa', it: 'Opzioni dell’attività', cy: 'Dewisiadau’r dasg' },

  // Finding tasks
  'Find Tasks': { fr: 'Chercher des tâches', ja: 'タスクを検索', ko: '작업 찾기', zh_CN: '查找任务', pt_BR: 'Buscar tarefas', it: 'Trova attività', cy: 'Canfod tasgau' },
  'Add Tasks': { fr: 'Ajouter des tâches', ja: 'タスクを追加', ko: '작업 추가', zh_CN: '添加任务', pt_BR: 'Adicionar tarefas', it: 'Aggiungi attività', cy: 'Ychwanegu tasgau' },
  'Search tasks...': { fr: 'Chercher des tâches…', ja: 'タスクを検索…', ko: '작업 검색…', zh_CN: '搜索任务…', pt_BR: 'Buscar tarefas…', it: 'Cerca attività…', cy: 'Chwilio tasgau…' },
  'Search your tasks': {
    fr: 'Cherchez parmi vos tâches',
    ja: 'タスクを検索できます',
    ko: '내 작업을 검색하세요',
    zh_CN: '搜索您的任务',
    pt_BR: 'Busque suas tarefas',
    it: 'Cerca tra le tue attività',
    cy: 'Chwiliwch eich tasgau',
  },

  // Tasks for several branches
  'Create Tasks': { fr: 'Créer des tâches', ja: 'タスクを作成', ko: '작업 만들기', zh_CN: '创建任务', pt_BR: 'Criar tarefas', it: 'Crea attività', cy: 'Creu tasgau' },
  'CREATE TASKS': { fr: 'CRÉER LES TÂCHES', ja: 'タスクを作成', ko: '작업 만들기', zh_CN: '创建任务', pt_BR: 'CRIAR TAREFAS', it: 'CREA ATTIVITÀ', cy: 'CREU TASGAU' },
  'Add a task to every branch in this category.': {
    fr: 'Ajouter une tâche à chaque branche de cette catégorie.',
    ja: 'このカテゴリーのすべてのブランチにタスクを追加します。',
    ko: '이 카테고리의 모든 가지에 작업을 추가합니다.',
    zh_CN: '为此类别中的每个分支添加一个任务。',
    pt_BR: 'Adicionar uma tarefa a cada ramo desta categoria.',
    it: 'Aggiungi un’attività a ogni ramo di questa categoria.',
    cy: 'Ychwanegu tasg at bob cangen yn y categori hwn.',
  },
  'Add a task to every branch in the current selection.': {
    fr: 'Ajouter une tâche à chaque branche sélectionnée.',
    ja: '選択中のすべてのブランチにタスクを追加します。',
    ko: '선택한 모든 가지에 작업을 추가합니다.',
    zh_CN: '为当前所选的每个分支添加一个任务。',
    pt_BR: 'Adicionar uma tarefa a cada ramo selecionado.',
    it: 'Aggiungi un’attività a ogni ramo selezionato.',
    cy: 'Ychwanegu tasg at bob cangen a ddewiswyd.',
  },

  // Links
  'Branch links': { fr: 'Liens de la branche', ja: 'ブランチのリンク', ko: '가지 링크', zh_CN: '分支链接', pt_BR: 'Links do ramo', it: 'Link del ramo', cy: 'Dolenni’r gangen' },
  Copy: { fr: 'Copier', ja: 'コピー', ko: '복사', zh_CN: '复制', pt_BR: 'Copiar', it: 'Copia', cy: 'Copïo' },
  'Add Link': { fr: 'Ajouter un lien', ja: 'リンクを追加', ko: '링크 추가', zh_CN: '添加链接', pt_BR: 'Adicionar link', it: 'Aggiungi link', cy: 'Ychwanegu dolen' },
  'Add a link': { fr: 'Ajouter un lien', ja: 'リンクを追加', ko: '링크 추가', zh_CN: '添加链接', pt_BR: 'Adicionar um link', it: 'Aggiungi un link', cy: 'Ychwanegu dolen' },
  'ADD LINK': { fr: 'AJOUTER', ja: 'リンクを追加', ko: '링크 추가', zh_CN: '添加链接', pt_BR: 'ADICIONAR', it: 'AGGIUNGI', cy: 'YCHWANEGU' },
  'No links': { fr: 'Aucun lien', ja: 'リンクはありません', ko: '링크 없음', zh_CN: '没有链接', pt_BR: 'Nenhum link', it: 'Nessun link', cy: 'Dim dolenni' },
  'Link unavailable': {
    fr: 'Lien indisponible',
    ja: 'リンク先を表示できません',
    ko: '사용할 수 없는 링크',
    zh_CN: '链接不可用',
    pt_BR: 'Link indisponível',
    it: 'Link non disponibile',
    cy: 'Dolen ddim ar gael',
  },
  'Unnamed map': { fr: 'Carte sans nom', ja: '名称未設定のマップ', ko: '이름 없는 맵', zh_CN: '未命名的导图', pt_BR: 'Mapa sem nome', it: 'Mappa senza nome', cy: 'Map ddienw' },
  'Open {{label}}': { fr: 'Ouvrir {{label}}', ja: '{{label}}を開く', ko: '{{label}} 열기', zh_CN: '打开 {{label}}', pt_BR: 'Abrir {{label}}', it: 'Apri {{label}}', cy: 'Agor {{label}}' },
  'Remove the link to {{label}}': {
    fr: 'Retirer le lien vers {{label}}',
    ja: '{{label}}へのリンクを外す',
    ko: '{{label}} 링크 제거',
    zh_CN: '移除到 {{label}} 的链接',
    pt_BR: 'Remover o link para {{label}}',
    it: 'Rimuovi il link a {{label}}',
    cy: 'Tynnu’r ddolen i {{label}}',
  },

  // The clipboard
  'More Options': { fr: 'Plus d’options', ja: 'その他のオプション', ko: '추가 옵션', zh_CN: '更多选项', pt_BR: 'Mais opções', it: 'Altre opzioni', cy: 'Rhagor o ddewisiadau' },
  'Copy branch': { fr: 'Copier la branche', ja: 'ブランチをコピー', ko: '가지 복사', zh_CN: '复制分支', pt_BR: 'Copiar ramo', it: 'Copia ramo', cy: 'Copïo’r gangen' },
  'Cut branch': { fr: 'Couper la branche', ja: 'ブランチを切り取り', ko: '가지 잘라내기', zh_CN: '剪切分支', pt_BR: 'Recortar ramo', it: 'Taglia ramo', cy: 'Torri’r gangen' },
  'Paste (clipboard as children)': {
    fr: 'Coller (en sous-branches)',
    ja: '貼り付け（子ブランチとして）',
    ko: '붙여넣기(하위 가지로)',
    zh_CN: '粘贴（作为子分支）',
    pt_BR: 'Colar (como sub-ramos)',
    it: 'Incolla (come sottorami)',
    cy: 'Gludo (fel is-ganghennau)',
  },
} satisfies Texts
