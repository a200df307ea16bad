/*
 * Wording for the top of a conversation and for the jump to unread messages. The opening text
 * comes in variants: a bare line for a chat that has messages, longer greetings for an empty one,
 * with or without the other person's name, and a separate text for the space a user keeps for
 * private notes.
 */
import type { Texts } from '../textRow'

/**
 * The `\n\n` sequences are real line breaks that leave a blank line between paragraphs, and they
 * belong to the keys as well, so a lookup has to contain them exactly. `{{name}}` must keep its
 * spelling in each translation, though it may move: French has it after "avec", Japanese puts it
 * first and adds さん. Welsh sets it after a colon, so the sentence around it stays the same
 * whatever the name.
 */
export const chatThreadTexts = {
  // Above the first message
  'This is the start of the chat': {
    fr: 'C’est ici que la discussion commence',
    ja: 'チャットの始まりです',
    ko: '채팅의 시작입니다',
    zh_CN: '聊天从这里开始',
    pt_BR: 'O chat começa aqui',
    it: 'La chat inizia qui',
    cy: 'Dyma ddechrau’r sgwrs',
  },

  // While nobody has written anything
  'This is the start of the chat\n\nSay hello!': {
    fr: 'C’est ici que la discussion commence\n\nDites bonjour !',
    ja: 'チャットの始まりです\n\nあいさつしてみましょう！',
    ko: '채팅의 시작입니다\n\n인사를 건네 보세요!',
    zh_CN: '聊天从这里开始\n\n打个招呼吧！',
    pt_BR: 'O chat começa aqui\n\nDiga olá!',
    it: 'La chat inizia qui\n\nSaluta!',
    cy: 'Dyma ddechrau’r sgwrs\n\nDywedwch helô!',
  },
  'This is the start of your chat with {{name}}\n\nSay hello!': {
    fr: 'C’est ici que commence votre discussion avec {{name}}\n\nDites bonjour !',
    ja: '{{name}}さんとのチャットの始まりです\n\nあいさつしてみましょう！',
    ko: '{{name}}님과 나누는 채팅의 시작입니다\n\n인사를 건네 보세요!',
    zh_CN: '您与 {{name}} 的聊天从这里开始\n\n打个招呼吧！',
    pt_BR: 'Seu chat com {{name}} começa aqui\n\nDiga olá!',
    it: 'La tua chat con {{name}} inizia qui\n\nSaluta!',
    cy: 'Dyma ddechrau eich sgwrs: {{name}}\n\nDywedwch helô!',
  },
  'This space is all yours - draft messages, write down notes, and store quick ideas.\n\nYou can refer back to this whenever you need to.': {
    fr: 'Cet espace est à vous : préparez des messages, prenez des notes et gardez vos idées.\n\nVous pouvez y revenir quand vous voulez.',
    ja: 'ここはあなた専用のスペースです。メッセージの下書き、メモ、思いついたアイデアを残しておけます。\n\n必要なときにいつでも見返せます。',
    ko: '이곳은 회원님만의 공간입니다. 메시지 초안을 쓰고, 메모를 남기고, 떠오른 아이디어를 보관해 보세요.\n\n필요할 때 언제든지 다시 볼 수 있습니다.',
    zh_CN: '这里是您的专属空间：起草消息、写下笔记、保存灵感。\n\n您可以随时回来查看。',
    pt_BR: 'Este espaço é todo seu: rascunhe mensagens, faça anotações e guarde ideias.\n\nVocê pode voltar aqui sempre que precisar.',
    it: 'Questo spazio è tutto tuo: prepara messaggi, prendi appunti e conserva le tue idee.\n\nPuoi tornarci ogni volta che ti serve.',
    cy: 'Eich lle chi yw hwn: drafftiwch negeseuon, ysgrifennwch nodiadau a chadwch syniadau.\n\nGallwch ddod yn ôl ato pryd bynnag y bydd angen.',
  },

  // Leads to the first one
  'View unread messages': {
    fr: 'Voir les messages non lus',
    ja: '未読メッセージを見る',
    ko: '읽지 않은 메시지 보기',
    zh_CN: '查看未读消息',
    pt_BR: 'Ver mensagens não lidas',
    it: 'Vedi i messaggi non letti',
    cy: 'Gweld negeseuon heb eu darllen',
  },
} satisfies Texts
