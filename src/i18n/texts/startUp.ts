/*
 * Supplies the texts for a failed start: a title, the reason that the saved sign-in can't be read,
 * and a label for another attempt.
 */
import type { Texts } from '../textRow'

/**
 * The apostrophe in the key with "can’t" is the curly one; typed with a straight one it would be a
 * different key.
 */
export const startUpTexts = {
  'Unable to start': {
    fr: 'Impossible de démarrer',
    ja: '起動できません',
    ko: '시작할 수 없음',
    zh_CN: '无法启动',
    pt_BR: 'Não foi possível iniciar',
    it: 'Impossibile avviare',
    cy: 'Methu cychwyn',
  },
  'Your saved sign-in can’t be read from this device.': {
    fr: 'Votre connexion enregistrée ne peut pas être lue sur cet appareil.',
    ja: '保存されたログイン情報をこの端末から読み取れません。',
    ko: '이 기기에 저장된 로그인 정보를 읽을 수 없습니다.',
    zh_CN: '无法从此设备读取您保存的登录信息。',
    pt_BR: 'Não é possível ler neste dispositivo o seu login salvo.',
    it: 'Impossibile leggere da questo dispositivo l’accesso salvato.',
    cy: 'Does dim modd darllen eich mewngofnodiad o’r ddyfais hon.',
  },
  'Try again': {
    fr: 'Réessayer',
    ja: '再試行',
    ko: '다시 시도',
    zh_CN: '重试',
    pt_BR: 'Tentar novamente',
    it: 'Riprova',
    cy: 'Rhoi cynnig arall arni',
  },
} satisfies Texts
