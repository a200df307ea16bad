import type { Texts } from '../textRow'

/** The archived tasks. */
export const archiveTexts = {
  'No Archived Tasks': {
    fr: 'Aucune tâche archivée',
    ja: 'アーカイブ済みのタスクはありません',
    ko: '보관된 작업 없음',
    zh_CN: '没有已归档的任务',
    pt_BR: 'Nenhuma tarefa arquivada',
    it: 'Nessuna attività archiviata',
    cy: 'Dim tasgau wedi’u harchifo',
  },
  'Loading archived tasks failed': {
    fr: 'Le chargement des tâches archivées a échoué',
    ja: 'アーカイブ済みのタスクを読み込めませんでした',
    ko: '보관된 작업을 불러오지 못했습니다',
    zh_CN: '未能加载已归档的任务',
    pt_BR: 'Não foi possível carregar as tarefas arquivadas',
    it: 'Impossibile caricare le attività archiviate',
    cy: 'Ni ellid llwytho’r tasgau wedi’u harchifo',
  },
  'Open help guide': {
    fr: 'Ouvrir le guide',
    ja: 'ガイドを開く',
    ko: '가이드 열기',
    zh_CN: '打开教程',
    pt_BR: 'Abrir guia de ajuda',
    it: 'Apri la guida',
    cy: 'Agor y canllaw',
  },
  'This is your Archived view': {
    fr: 'Voici vos tâches archivées',
    ja: 'ここにアーカイブが表示されます',
    ko: '여기에 보관된 작업이 표시됩니다',
    zh_CN: '这里是您的归档',
    pt_BR: 'Este é o seu arquivo',
    it: 'Questo è il tuo archivio',
    cy: 'Dyma eich archif',
  },
  "See how far you’ve come with everything\nthat's been archived.": {
    fr: 'Voyez tout le chemin parcouru\navec ce qui a été archivé.',
    ja: 'アーカイブしたタスクを見て、\nこれまでの歩みを振り返りましょう。',
    ko: '보관된 모든 것을 보며\n얼마나 해냈는지 확인해 보세요.',
    zh_CN: '查看所有已归档的内容，\n看看您已经走了多远。',
    pt_BR: 'Veja o quanto você já avançou\ncom tudo o que foi arquivado.',
    it: 'Guarda quanta strada hai fatto\ncon tutto ciò che è stato archiviato.',
    cy: 'Gwelwch mor bell rydych wedi dod\ngyda phopeth sydd wedi’i archifo.',
  },
  'Get started': { fr: 'Commencer', ja: '始める', ko: '시작하기', zh_CN: '开始', pt_BR: 'Começar', it: 'Inizia', cy: 'Dechrau' },
} satisfies Texts
