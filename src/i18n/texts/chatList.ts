/*
 * Wording for rows of chats and contacts: opening a chat, marking unread messages, labelling task
 * figures, and following up invitations. Each property name is the English text itself, and its
 * value holds the other languages, so no row here carries an `en` entry. The invitation rows cover
 * waiting for an answer, sending again, and the outcomes of that: success, failure, or too many
 * invitations.
 */
import type { Texts } from '../textRow'

/**
 * `satisfies` checks the rows while keeping their exact keys in the type, so rewording a key
 * changes the name that callers look up. Spelling counts down to the character: "haven’t" has a
 * curly apostrophe, and a straight one would be a different key. The one-hour wait is written out
 * in words in every language, so a different wait means editing the key and all its translations.
 * The task labels have no placeholder or plural forms because the figure stands outside the text.
 */
export const chatListTexts = {
  // On the row of a chat: leads there
  OPEN: { fr: 'OUVRIR', ja: '開く', ko: '열기', zh_CN: '打开', pt_BR: 'ABRIR', it: 'APRI', cy: 'AGOR' },

  // What a red dot on the picture of a chat means
  'Unread messages': {
    fr: 'Messages non lus',
    ja: '未読メッセージ',
    ko: '읽지 않은 메시지',
    zh_CN: '未读消息',
    pt_BR: 'Mensagens não lidas',
    it: 'Messaggi non letti',
    cy: 'Negeseuon heb eu darllen',
  },

  // Names of the icons beside a person's name, after a figure
  'Tasks sent': {
    fr: 'Tâches envoyées',
    ja: '送ったタスク',
    ko: '보낸 작업',
    zh_CN: '已发送的任务',
    pt_BR: 'Tarefas enviadas',
    it: 'Attività inviate',
    cy: 'Tasgau a anfonwyd',
  },
  'Tasks received': {
    fr: 'Tâches reçues',
    ja: '受け取ったタスク',
    ko: '받은 작업',
    zh_CN: '收到的任务',
    pt_BR: 'Tarefas recebidas',
    it: 'Attività ricevute',
    cy: 'Tasgau a dderbyniwyd',
  },

  // Somebody who was invited and hasn't answered yet
  'Awaiting response': {
    fr: 'En attente de réponse',
    ja: '返答待ち',
    ko: '응답 대기 중',
    zh_CN: '等待回应',
    pt_BR: 'Aguardando resposta',
    it: 'In attesa di risposta',
    cy: 'Yn aros am ymateb',
  },
  'Resend Invite': {
    fr: 'Renvoyer l’invitation',
    ja: '招待を再送',
    ko: '초대 다시 보내기',
    zh_CN: '重新发送邀请',
    pt_BR: 'Reenviar convite',
    it: 'Invia di nuovo l’invito',
    cy: 'Ailanfon y gwahoddiad',
  },
  'Invite re-sent successfully': {
    fr: 'Invitation renvoyée',
    ja: '招待を再送しました',
    ko: '초대를 다시 보냈습니다',
    zh_CN: '已重新发送邀请',
    pt_BR: 'Convite reenviado',
    it: 'Invito inviato di nuovo',
    cy: 'Ailanfonwyd y gwahoddiad',
  },
  'Too many invitations': {
    fr: 'Trop d’invitations',
    ja: '招待が多すぎます',
    ko: '초대가 너무 많습니다',
    zh_CN: '邀请过多',
    pt_BR: 'Convites demais',
    it: 'Troppi inviti',
    cy: 'Gormod o wahoddiadau',
  },
  'Some people haven’t been invited. Please try again in an hour.': {
    fr: 'Certaines personnes n’ont pas été invitées. Réessayez dans une heure.',
    ja: '招待できなかった人がいます。1時間後にもう一度お試しください。',
    ko: '초대하지 못한 사람이 있습니다. 한 시간 후에 다시 시도해 주세요.',
    zh_CN: '有些人尚未被邀请。请在一小时后重试。',
    pt_BR: 'Algumas pessoas não foram convidadas. Tente novamente em uma hora.',
    it: 'Alcune persone non sono state invitate. Riprova tra un’ora.',
    cy: 'Nid yw rhai pobl wedi’u gwahodd. Rhowch gynnig arall arni ymhen awr.',
  },
  'Re-sending failed, please try again': {
    fr: 'Échec du renvoi, réessayez',
    ja: '再送できませんでした。もう一度お試しください',
    ko: '다시 보내지 못했습니다. 다시 시도해 주세요',
    zh_CN: '重新发送失败，请重试',
    pt_BR: 'Falha ao reenviar. Tente novamente',
    it: 'Invio non riuscito, riprova',
    cy: 'Methwyd ailanfon, rhowch gynnig arall arni',
  },

  // Lets a blocked contact write again
  Unblock: { fr: 'Débloquer', ja: 'ブロック解除', ko: '차단 해제', zh_CN: '解除屏蔽', pt_BR: 'Desbloquear', it: 'Sblocca', cy: 'Dadrwystro' },
  'Edit Chat': {
    fr: 'Modifier la discussion',
    ja: 'チャットを編集',
    ko: '채팅 수정',
    zh_CN: '编辑聊天',
    pt_BR: 'Editar chat',
    it: 'Modifica chat',
    cy: 'Golygu’r sgwrs',
  },
} satisfies Texts
