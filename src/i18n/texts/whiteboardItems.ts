import type { Texts } from '../textRow'

/** What new items of whiteboards are called. */
export const whiteboardItemTexts = {
  'New Note': { fr: 'Nouvelle note', ja: '新しい付箋', ko: '새 메모', zh_CN: '新便签', pt_BR: 'Nova nota', it: 'Nuova nota', cy: 'Nodyn newydd' },
  'New Text': { fr: 'Nouveau texte', ja: '新しいテキスト', ko: '새 텍스트', zh_CN: '新文本', pt_BR: 'Novo texto', it: 'Nuovo testo', cy: 'Testun newydd' },
  'Enter text to add': {
    fr: 'Saisissez un texte',
    ja: 'テキストを入力',
    ko: '텍스트를 입력하세요',
    zh_CN: '输入要添加的文本',
    pt_BR: 'Digite um texto',
    it: 'Inserisci un testo',
    cy: 'Rhowch destun',
  },
  'New List': { fr: 'Nouvelle liste', ja: '新しいリスト', ko: '새 목록', zh_CN: '新列表', pt_BR: 'Nova lista', it: 'Nuovo elenco', cy: 'Rhestr newydd' },
  'New Section': { fr: 'Nouvelle section', ja: '新しいセクション', ko: '새 섹션', zh_CN: '新区域', pt_BR: 'Nova seção', it: 'Nuova sezione', cy: 'Adran newydd' },
  'New Flowchart': { fr: 'Nouveau logigramme', ja: '新しいフローチャート', ko: '새 순서도', zh_CN: '新流程图', pt_BR: 'Novo fluxograma', it: 'Nuovo diagramma di flusso', cy: 'Siart llif newydd' },
  'New Collection': { fr: 'Nouvelle collection', ja: '新しいコレクション', ko: '새 컬렉션', zh_CN: '新合集', pt_BR: 'Nova coleção', it: 'Nuova raccolta', cy: 'Casgliad newydd' },
  // On the items themselves.
  'Create a collection': { fr: 'Créer une collection', ja: 'コレクションを作成', ko: '컬렉션 만들기', zh_CN: '创建合集', pt_BR: 'Criar uma coleção', it: 'Crea una raccolta', cy: 'Creu casgliad' },
  '{{extension}} Document': {
    fr: 'Document {{extension}}',
    ja: '{{extension}}ドキュメント',
    ko: '{{extension}} 문서',
    zh_CN: '{{extension}} 文档',
    pt_BR: 'Documento {{extension}}',
    it: 'Documento {{extension}}',
    cy: 'Dogfen {{extension}}',
  },
  Hyperlink: { fr: 'Lien hypertexte', ja: 'ハイパーリンク', ko: '하이퍼링크', zh_CN: '超链接', pt_BR: 'Hiperlink', it: 'Collegamento ipertestuale', cy: 'Hyperddolen' },
  'Likes: {{number}}': {
    fr: 'J’aime : {{number}}',
    ja: 'いいね：{{number}}件',
    ko: '좋아요: {{number}}개',
    zh_CN: '点赞：{{number}}',
    pt_BR: 'Curtidas: {{number}}',
    it: 'Mi piace: {{number}}',
    cy: 'Hoffi: {{number}}',
  },
  'Comments: {{number}}': {
    fr: 'Commentaires : {{number}}',
    ja: 'コメント：{{number}}件',
    ko: '댓글: {{number}}개',
    zh_CN: '评论：{{number}}',
    pt_BR: 'Comentários: {{number}}',
    it: 'Commenti: {{number}}',
    cy: 'Sylwadau: {{number}}',
  },
} satisfies Texts
