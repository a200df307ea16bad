/*
 * Supplies the texts of a search: its prompt, what it looks in, the count of results, and the
 * notice and retry label for a device that is offline. Most rows give one string per language, but
 * the count row gives several forms where the noun changes with the number.
 */
import type { Texts } from '../textRow'

/**
 * In the count row English has its own entry, since the key holds just the singular. Two-item
 * lists run singular, then plural; Japanese, Korean and Chinese need one string. Welsh names its
 * forms because the noun mutates: "2 ganlyniad", "3 chanlyniad", "6 chanlyniad", with "canlyniad"
 * under other.
 */
export const searchTexts = {
  'Search for...': { fr: 'Rechercher…', ja: '検索…', ko: '검색…', zh_CN: '搜索…', pt_BR: 'Pesquisar…', it: 'Cerca…', cy: 'Chwilio…' },
  // For screen readers: tasks or branches.
  'Search in': { fr: 'Rechercher dans', ja: '検索対象', ko: '검색 대상', zh_CN: '搜索范围', pt_BR: 'Pesquisar em', it: 'Cerca in', cy: 'Chwilio yn' },
  Branches: { fr: 'Branches', ja: 'ブランチ', ko: '가지', zh_CN: '分支', pt_BR: 'Ramos', it: 'Rami', cy: 'Canghennau' },
  'No Results': { fr: 'Aucun résultat', ja: '結果なし', ko: '결과 없음', zh_CN: '没有结果', pt_BR: 'Nenhum resultado', it: 'Nessun risultato', cy: 'Dim canlyniadau' },
  // For screen readers, when a search is done.
  '{{count}} result': {
    en: ['{{count}} result', '{{count}} results'],
    fr: ['{{count}} résultat', '{{count}} résultats'],
    ja: '結果{{count}}件',
    ko: '결과 {{count}}개',
    zh_CN: '{{count}} 条结果',
    pt_BR: ['{{count}} resultado', '{{count}} resultados'],
    it: ['{{count}} risultato', '{{count}} risultati'],
    cy: { two: '{{count}} ganlyniad', three: '{{count}} chanlyniad', six: '{{count}} chanlyniad', other: '{{count}} canlyniad' },
  },
  'Your device is offline. We can only show you partial search results.': {
    fr: 'Votre appareil est hors ligne. Nous ne pouvons afficher qu’une partie des résultats.',
    ja: '端末がオフラインのため、検索結果の一部のみを表示しています。',
    ko: '기기가 오프라인 상태입니다. 검색 결과의 일부만 표시할 수 있습니다.',
    zh_CN: '您的设备处于离线状态，只能显示部分搜索结果。',
    pt_BR: 'Seu dispositivo está offline. Só podemos mostrar parte dos resultados.',
    it: 'Il dispositivo è offline. Possiamo mostrare solo una parte dei risultati.',
    cy: 'Mae’ch dyfais all-lein. Dim ond rhai o’r canlyniadau y gallwn eu dangos.',
  },
  RETRY: { fr: 'RÉESSAYER', ja: '再試行', ko: '다시 시도', zh_CN: '重试', pt_BR: 'TENTAR NOVAMENTE', it: 'RIPROVA', cy: 'CEISIO ETO' },
} satisfies Texts
