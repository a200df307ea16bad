import type { Texts } from '../textRow'

/** Ideas for a mind map that have no place on it yet. */
export const ideaBankTexts = {
  'Idea Bank': { fr: 'Banque d’idées', ja: 'アイデアバンク', ko: '아이디어 뱅크', zh_CN: '想法库', pt_BR: 'Banco de ideias', it: 'Banca delle idee', cy: 'Banc syniadau' },
  'Multi-Select': { fr: 'Sélection multiple', ja: '複数選択', ko: '다중 선택', zh_CN: '多选', pt_BR: 'Seleção múltipla', it: 'Selezione multipla', cy: 'Dewis sawl un' },
  'Move Ideas': { fr: 'Déplacer', ja: 'アイデアを移動', ko: '아이디어 이동', zh_CN: '移动想法', pt_BR: 'Mover ideias', it: 'Sposta idee', cy: 'Symud syniadau' },
  'Move Here': { fr: 'Déplacer ici', ja: 'ここに移動', ko: '여기로 이동', zh_CN: '移至此处', pt_BR: 'Mover para cá', it: 'Sposta qui', cy: 'Symud yma' },
  'Search ideas...': {
    fr: 'Rechercher…',
    ja: 'アイデアを検索…',
    ko: '아이디어 검색…',
    zh_CN: '搜索想法…',
    pt_BR: 'Buscar ideias…',
    it: 'Cerca idee…',
    cy: 'Chwilio syniadau…',
  },
  'New idea...': { fr: 'Nouvelle idée…', ja: '新しいアイデア…', ko: '새 아이디어…', zh_CN: '新想法…', pt_BR: 'Nova ideia…', it: 'Nuova idea…', cy: 'Syniad newydd…' },
  'All Members': { fr: 'Tous', ja: '全メンバー', ko: '모든 멤버', zh_CN: '所有成员', pt_BR: 'Todos', it: 'Tutti i membri', cy: 'Pob aelod' },
  'No results for the selected filters': {
    fr: 'Aucun résultat pour les filtres choisis',
    ja: '選択したフィルターに一致する結果はありません',
    ko: '선택한 필터에 맞는 결과가 없습니다',
    zh_CN: '没有符合所选筛选条件的结果',
    pt_BR: 'Nenhum resultado para os filtros selecionados',
    it: 'Nessun risultato per i filtri selezionati',
    cy: 'Dim canlyniadau ar gyfer yr hidlyddion a ddewiswyd',
  },
  'Store unorganized ideas here before \n moving them on to your map': {
    fr: 'Notez ici vos idées en vrac avant de les placer sur votre carte',
    ja: '整理前のアイデアをここに書き留めて、あとでマップに移動できます',
    ko: '정리되지 않은 아이디어를 여기에 모아 두었다가 맵으로 옮기세요',
    zh_CN: '先在这里存放未整理的想法，再移到导图上',
    pt_BR: 'Guarde aqui as ideias soltas antes de levá-las ao seu mapa',
    it: 'Raccogli qui le idee sparse prima di spostarle sulla mappa',
    cy: 'Cadwch syniadau heb eu trefnu yma cyn eu symud i’ch map',
  },
  'You do not have the permission to delete one or more of the selected ideas.': {
    fr: 'Vous n’avez pas l’autorisation de supprimer une ou plusieurs des idées sélectionnées.',
    ja: '選択したアイデアの中に、削除する権限のないものがあります。',
    ko: '선택한 아이디어 중 삭제할 권한이 없는 항목이 있습니다.',
    zh_CN: '您没有权限删除所选想法中的一个或多个。',
    pt_BR: 'Você não tem permissão para excluir uma ou mais das ideias selecionadas.',
    it: 'Non hai l’autorizzazione per eliminare una o più delle idee selezionate.',
    cy: 'Nid oes gennych ganiatâd i ddileu un neu ragor o’r syniadau a ddewiswyd.',
  },
} satisfies Texts
