import type { Texts } from '../textRow'

/** Where messages are written. */
export const chatComposerTexts = {
  'Editing Message': {
    fr: 'Modification du message',
    ja: 'メッセージを編集中',
    ko: '메시지 편집 중',
    zh_CN: '正在编辑消息',
    pt_BR: 'Editando mensagem',
    it: 'Modifica del messaggio',
    cy: 'Wrthi’n golygu’r neges',
  },
  'Mention someone': {
    fr: 'Mentionner quelqu’un',
    ja: 'メンションする',
    ko: '멘션하기',
    zh_CN: '提到他人',
    pt_BR: 'Mencionar alguém',
    it: 'Menziona qualcuno',
    cy: 'Sôn am rywun',
  },
  'Send a task': {
    fr: 'Envoyer une tâche',
    ja: 'タスクを送信',
    ko: '작업 보내기',
    zh_CN: '发送任务',
    pt_BR: 'Enviar uma tarefa',
    it: 'Invia un’attività',
    cy: 'Anfon tasg',
  },
} satisfies Texts
