import type { Texts } from '../textRow'

/** The top bar of the screens. */
export const topBarTexts = {
  Home: { fr: 'Accueil', ja: 'ホーム', ko: '홈', zh_CN: '首页', pt_BR: 'Início', it: 'Home', cy: 'Hafan' },
  Menu: { fr: 'Menu', ja: 'メニュー', ko: '메뉴', zh_CN: '菜单', pt_BR: 'Menu', it: 'Menu', cy: 'Dewislen' },
  Chat: { fr: 'Discussion', ja: 'チャット', ko: '채팅', zh_CN: '聊天', pt_BR: 'Chat', it: 'Chat', cy: 'Sgwrs' },
  Contacts: { fr: 'Contacts', ja: '連絡先', ko: '연락처', zh_CN: '联系人', pt_BR: 'Contatos', it: 'Contatti', cy: 'Cysylltiadau' },
  'Help & Support': {
    fr: 'Aide et assistance',
    ja: 'ヘルプとサポート',
    ko: '도움말 및 지원',
    zh_CN: '帮助与支持',
    pt_BR: 'Ajuda e suporte',
    it: 'Aiuto e supporto',
    cy: 'Cymorth a chefnogaeth',
  },
  Integrations: { fr: 'Intégrations', ja: '連携', ko: '연동', zh_CN: '集成', pt_BR: 'Integrações', it: 'Integrazioni', cy: 'Integreiddiadau' },
  Notifications: { fr: 'Notifications', ja: '通知', ko: '알림', zh_CN: '通知', pt_BR: 'Notificações', it: 'Notifiche', cy: 'Hysbysiadau' },
  'Search Tasks': {
    fr: 'Rechercher des tâches',
    ja: 'タスクを検索',
    ko: '작업 검색',
    zh_CN: '搜索任务',
    pt_BR: 'Pesquisar tarefas',
    it: 'Cerca attività',
    cy: 'Chwilio tasgau',
  },
} as const satisfies Texts
