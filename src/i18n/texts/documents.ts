import type { Texts } from '../textRow'

/** Who may do what on a task board, mind map or whiteboard, and how a board is shown. */
export const documentTexts = {
  // The groups of members
  Admin: { fr: 'Administrateur', ja: '管理者', ko: '관리자', zh_CN: '管理员', pt_BR: 'Administrador', it: 'Amministratore', cy: 'Gweinyddwr' },
  Default: { fr: 'Par défaut', ja: 'デフォルト', ko: '기본', zh_CN: '默认', pt_BR: 'Padrão', it: 'Predefinito', cy: 'Diofyn' },
  'Assigned Tasks': {
    fr: 'Tâches attribuées',
    ja: '割り当てられたタスク',
    ko: '배정된 작업',
    zh_CN: '已分配的任务',
    pt_BR: 'Tarefas atribuídas',
    it: 'Attività assegnate',
    cy: 'Tasgau wedi’u neilltuo',
  },
  'Read Only': { fr: 'Lecture seule', ja: '閲覧のみ', ko: '읽기 전용', zh_CN: '只读', pt_BR: 'Somente leitura', it: 'Sola lettura', cy: 'Darllen yn unig' },

  // Which of the groups may add members or delete items
  'Default & Admin': {
    fr: 'Par défaut et administrateurs',
    ja: 'デフォルトと管理者',
    ko: '기본 및 관리자',
    zh_CN: '默认成员和管理员',
    pt_BR: 'Padrão e administradores',
    it: 'Predefinito e amministratori',
    cy: 'Diofyn a gweinyddwyr',
  },
  'Admin Only': { fr: 'Administrateurs uniquement', ja: '管理者のみ', ko: '관리자만', zh_CN: '仅限管理员', pt_BR: 'Somente administradores', it: 'Solo amministratori', cy: 'Gweinyddwyr yn unig' },

  Private: { fr: 'Privé', ja: '非公開', ko: '비공개', zh_CN: '私密', pt_BR: 'Privado', it: 'Privata', cy: 'Preifat' },
  Public: { fr: 'Public', ja: '公開', ko: '공개', zh_CN: '公开', pt_BR: 'Público', it: 'Pubblica', cy: 'Cyhoeddus' },

  'The original is no longer available. What you create here will start empty.': {
    fr: 'L’original n’est plus disponible. Ce que vous créez ici sera vide au départ.',
    ja: '元のデータは利用できなくなりました。ここで作成するものは空の状態から始まります。',
    ko: '원본을 더 이상 사용할 수 없습니다. 여기서 만드는 항목은 빈 상태로 시작됩니다.',
    zh_CN: '原件已不可用。您在此创建的内容将从空白开始。',
    pt_BR: 'O original não está mais disponível. O que você criar aqui começará vazio.',
    it: 'L’originale non è più disponibile. Ciò che crei qui sarà inizialmente vuoto.',
    cy: 'Nid yw’r gwreiddiol ar gael mwyach. Bydd yr hyn rydych yn ei greu yma’n dechrau’n wag.',
  },

  // The views of a task board
  'Task Groups': { fr: 'Groupes de tâches', ja: 'タスクグループ', ko: '작업 그룹', zh_CN: '任务组', pt_BR: 'Grupos de tarefas', it: 'Gruppi di attività', cy: 'Grwpiau tasgau' },
  Workflow: { fr: 'Flux de travail', ja: 'ワークフロー', ko: '워크플로', zh_CN: '工作流', pt_BR: 'Fluxo de trabalho', it: 'Flusso di lavoro', cy: 'Llif gwaith' },
  'Gantt Timeline': { fr: 'Diagramme de Gantt', ja: 'ガントチャート', ko: '간트 차트', zh_CN: '甘特图', pt_BR: 'Gráfico de Gantt', it: 'Diagramma di Gantt', cy: 'Siart Gantt' },
} satisfies Texts
