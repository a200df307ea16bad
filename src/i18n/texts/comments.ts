/*
 * Wording for sending a comment, its keyboard shortcut and adding files. Even the shortcut is a
 * translated row, because key names differ: Enter is "Entrée" in French and "Invio" in Italian,
 * while Ctrl stays.
 */
import type { Texts } from '../textRow'

export const commentTexts = {
  Send: {
    fr: 'Envoyer',
    ja: '送信',
    ko: '보내기',
    zh_CN: '发送',
    pt_BR: 'Enviar',
    it: 'Invia',
    cy: 'Anfon',
  },
  'Ctrl + Enter': {
    fr: 'Ctrl + Entrée',
    ja: 'Ctrl + Enter',
    ko: 'Ctrl + Enter',
    zh_CN: 'Ctrl + Enter',
    pt_BR: 'Ctrl + Enter',
    it: 'Ctrl + Invio',
    cy: 'Ctrl + Enter',
  },
  'Add files to the comment': {
    fr: 'Ajouter des fichiers au commentaire',
    ja: 'コメントにファイルを添付',
    ko: '댓글에 파일 첨부',
    zh_CN: '为评论添加附件',
    pt_BR: 'Adicionar arquivos ao comentário',
    it: 'Aggiungi file al commento',
    cy: 'Ychwanegu ffeiliau at y sylw',
  },
} satisfies Texts
