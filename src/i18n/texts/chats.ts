/*
 * Builds the phrases about chats that depend on names or numbers: titles made from members,
 * summaries of messages and uploads, invited contacts and shared boards. Rows with `{{count}}`
 * list forms per language: a pair means singular then plural, a single string serves every number,
 * and Welsh may name the numbers that need their own form. Where English itself varies, an `en`
 * entry gives its forms, and the key is then chiefly a name for the row.
 */
import type { Texts } from '../textRow'

/**
 * Placeholders must keep their names but may change order: English has user, count, chat, while
 * Japanese has user, chat, count. A singular may drop the number: one message is "a message" in
 * English and "neges" in Welsh, but French keeps "1 message". Welsh nouns stay singular after a
 * number while their first letter can change, hence "2 gyswllt", "3 chyswllt", "6 chyswllt" but "5
 * cyswllt". The "others" row has no singular, so its wording suits an `otherCount` of two or more.
 * The `en` pair for boards differs from its key: 1 gives "1 Task Board in common".
 */
export const chatTexts = {
  // A chat's name is made of its members' names.
  yourself: { fr: 'vous-même', ja: '自分', ko: '나', zh_CN: '自己', pt_BR: 'você', it: 'te', cy: 'chi’ch hun' },
  '{{nameOne}} and {{nameTwo}}': {
    fr: '{{nameOne}} et {{nameTwo}}',
    ja: '{{nameOne}}と{{nameTwo}}',
    ko: '{{nameOne}} 및 {{nameTwo}}',
    zh_CN: '{{nameOne}} 和 {{nameTwo}}',
    pt_BR: '{{nameOne}} e {{nameTwo}}',
    it: '{{nameOne}} e {{nameTwo}}',
    cy: '{{nameOne}} a {{nameTwo}}',
  },
  '{{nameOne}} and {{otherCount}} others': {
    fr: '{{nameOne}} et {{otherCount}} autres personnes',
    ja: '{{nameOne}}、他{{otherCount}}人',
    ko: '{{nameOne}} 외 {{otherCount}}명',
    zh_CN: '{{nameOne}} 和其他 {{otherCount}} 人',
    pt_BR: '{{nameOne}} e mais {{otherCount}} pessoas',
    it: '{{nameOne}} e altre {{otherCount}} persone',
    cy: '{{nameOne}} a {{otherCount}} arall',
  },

  // "They have sent you a message"
  '{{count}} message': {
    en: ['a message', '{{count}} messages'],
    fr: ['{{count}} message', '{{count}} messages'],
    ja: 'メッセージ{{count}}件',
    ko: '메시지 {{count}}개',
    zh_CN: '{{count}} 条消息',
    pt_BR: ['{{count}} mensagem', '{{count}} mensagens'],
    it: ['un messaggio', '{{count}} messaggi'],
    cy: { one: 'neges', other: '{{count}} neges' },
  },
  '{{userName}} uploaded {{count}} attachment': {
    en: ['{{userName}} uploaded {{count}} attachment', '{{userName}} uploaded {{count}} attachments'],
    fr: ['{{userName}} a ajouté {{count}} pièce jointe', '{{userName}} a ajouté {{count}} pièces jointes'],
    ja: '{{userName}}さんが添付ファイルを{{count}}件アップロードしました',
    ko: '{{userName}}님이 첨부 파일 {{count}}개를 업로드했습니다',
    zh_CN: '{{userName}} 上传了 {{count}} 个附件',
    pt_BR: ['{{userName}} enviou {{count}} anexo', '{{userName}} enviou {{count}} anexos'],
    it: ['{{userName}} ha caricato {{count}} allegato', '{{userName}} ha caricato {{count}} allegati'],
    cy: 'Uwchlwythodd {{userName}} {{count}} atodiad',
  },
  '{{userName}} uploaded {{count}} attachment to {{chatName}}.': {
    en: ['{{userName}} uploaded {{count}} attachment to {{chatName}}.', '{{userName}} uploaded {{count}} attachments to {{chatName}}.'],
    fr: ['{{userName}} a ajouté {{count}} pièce jointe dans {{chatName}}.', '{{userName}} a ajouté {{count}} pièces jointes dans {{chatName}}.'],
    ja: '{{userName}}さんが{{chatName}}に添付ファイルを{{count}}件アップロードしました。',
    ko: '{{userName}}님이 {{chatName}}에 첨부 파일 {{count}}개를 업로드했습니다.',
    zh_CN: '{{userName}} 在 {{chatName}} 中上传了 {{count}} 个附件。',
    pt_BR: ['{{userName}} enviou {{count}} anexo para {{chatName}}.', '{{userName}} enviou {{count}} anexos para {{chatName}}.'],
    it: ['{{userName}} ha caricato {{count}} allegato in {{chatName}}.', '{{userName}} ha caricato {{count}} allegati in {{chatName}}.'],
    cy: 'Uwchlwythodd {{userName}} {{count}} atodiad i {{chatName}}.',
  },

  '{{count}} contact invited': {
    en: ['{{count}} contact invited', '{{count}} contacts invited'],
    fr: ['{{count}} contact invité', '{{count}} contacts invités'],
    ja: '{{count}}人の連絡先を招待済み',
    ko: '연락처 {{count}}명 초대됨',
    zh_CN: '已邀请 {{count}} 位联系人',
    pt_BR: ['{{count}} contato convidado', '{{count}} contatos convidados'],
    it: ['{{count}} contatto invitato', '{{count}} contatti invitati'],
    cy: {
      one: '{{count}} cyswllt wedi’i wahodd',
      two: '{{count}} gyswllt wedi’u gwahodd',
      three: '{{count}} chyswllt wedi’u gwahodd',
      six: '{{count}} chyswllt wedi’u gwahodd',
      other: '{{count}} cyswllt wedi’u gwahodd',
    },
  },
  '{{count}} mutual Task Board': {
    en: ['{{count}} Task Board in common', '{{count}} mutual Task Boards'],
    fr: ['{{count}} tableau de tâches en commun', '{{count}} tableaux de tâches en commun'],
    ja: '共通のタスクボード{{count}}件',
    ko: '공통 작업 보드 {{count}}개',
    zh_CN: '{{count}} 个共同的任务板',
    pt_BR: ['{{count}} quadro de tarefas em comum', '{{count}} quadros de tarefas em comum'],
    it: ['{{count}} bacheca delle attività in comune', '{{count}} bacheche delle attività in comune'],
    cy: { two: '{{count}} fwrdd tasgau yn gyffredin', other: '{{count}} bwrdd tasgau yn gyffredin' },
  },
} satisfies Texts
