import type { Texts } from '../textRow'

export const whiteboardTexts = {
  // Kinds of items.
  'Task Board': { fr: 'Tableau de tâches', ja: 'タスクボード', ko: '작업 보드', zh_CN: '任务板', pt_BR: 'Quadro de tarefas', it: 'Bacheca delle attività', cy: 'Bwrdd tasgau' },
  'Mind Map': { fr: 'Carte mentale', ja: 'マインドマップ', ko: '마인드맵', zh_CN: '思维导图', pt_BR: 'Mapa mental', it: 'Mappa mentale', cy: 'Map meddwl' },
  Whiteboard: { fr: 'Tableau blanc', ja: 'ホワイトボード', ko: '화이트보드', zh_CN: '白板', pt_BR: 'Quadro branco', it: 'Lavagna', cy: 'Bwrdd gwyn' },
  List: { fr: 'Liste', ja: 'リスト', ko: '목록', zh_CN: '列表', pt_BR: 'Lista', it: 'Elenco', cy: 'Rhestr' },
  'List Item': { fr: 'Élément de liste', ja: 'リストの項目', ko: '목록 항목', zh_CN: '列表项', pt_BR: 'Item da lista', it: 'Voce dell’elenco', cy: 'Eitem rhestr' },
  Text: { fr: 'Texte', ja: 'テキスト', ko: '텍스트', zh_CN: '文本', pt_BR: 'Texto', it: 'Testo', cy: 'Testun' },
  Note: { fr: 'Note', ja: '付箋', ko: '메모', zh_CN: '便签', pt_BR: 'Nota', it: 'Nota', cy: 'Nodyn' },
  Image: { fr: 'Image', ja: '画像', ko: '이미지', zh_CN: '图片', pt_BR: 'Imagem', it: 'Immagine', cy: 'Delwedd' },
  Attachment: { fr: 'Pièce jointe', ja: '添付ファイル', ko: '첨부 파일', zh_CN: '附件', pt_BR: 'Anexo', it: 'Allegato', cy: 'Atodiad' },
  Annotation: { fr: 'Annotation', ja: '注釈', ko: '주석', zh_CN: '批注', pt_BR: 'Anotação', it: 'Annotazione', cy: 'Anodiad' },
  Shape: { fr: 'Forme', ja: '図形', ko: '도형', zh_CN: '形状', pt_BR: 'Forma', it: 'Forma', cy: 'Siâp' },
  Flowchart: { fr: 'Logigramme', ja: 'フローチャート', ko: '순서도', zh_CN: '流程图', pt_BR: 'Fluxograma', it: 'Diagramma di flusso', cy: 'Siart llif' },
  Section: { fr: 'Section', ja: 'セクション', ko: '섹션', zh_CN: '区域', pt_BR: 'Seção', it: 'Sezione', cy: 'Adran' },
  Arrow: { fr: 'Flèche', ja: '矢印', ko: '화살표', zh_CN: '箭头', pt_BR: 'Seta', it: 'Freccia', cy: 'Saeth' },
  Link: { fr: 'Lien', ja: 'リンク', ko: '링크', zh_CN: '链接', pt_BR: 'Link', it: 'Link', cy: 'Dolen' },
  Document: { fr: 'Document', ja: 'ドキュメント', ko: '문서', zh_CN: '文档', pt_BR: 'Documento', it: 'Documento', cy: 'Dogfen' },
} satisfies Texts
