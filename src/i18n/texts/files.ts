import type { Texts } from '../textRow'

export const fileTexts = {
  '{{count}} upload in progress': {
    en: ['{{count}} upload in progress', '{{count}} uploads in progress'],
    fr: ['{{count}} envoi en cours', '{{count}} envois en cours'],
    ja: '{{count}}件をアップロード中',
    ko: '파일 {{count}}개 업로드 중',
    zh_CN: '正在上传 {{count}} 个文件',
    pt_BR: ['{{count}} envio em andamento', '{{count}} envios em andamento'],
    it: ['{{count}} caricamento in corso', '{{count}} caricamenti in corso'],
    cy: '{{count}} uwchlwythiad ar y gweill',
  },

  // Titles of what another app shares into this one.
  'Incoming file': {
    en: ['Incoming file', 'Incoming files'],
    fr: ['Fichier reçu', 'Fichiers reçus'],
    ja: '受信したファイル',
    ko: '받은 파일',
    zh_CN: '收到的文件',
    pt_BR: ['Arquivo recebido', 'Arquivos recebidos'],
    it: ['File ricevuto', 'File ricevuti'],
    cy: { one: 'Ffeil a dderbyniwyd', other: 'Ffeiliau a dderbyniwyd' },
  },
  'Incoming image': {
    en: ['Incoming image', 'Incoming images'],
    fr: ['Image reçue', 'Images reçues'],
    ja: '受信した画像',
    ko: '받은 이미지',
    zh_CN: '收到的图片',
    pt_BR: ['Imagem recebida', 'Imagens recebidas'],
    it: ['Immagine ricevuta', 'Immagini ricevute'],
    cy: { one: 'Delwedd a dderbyniwyd', other: 'Delweddau a dderbyniwyd' },
  },
} satisfies Texts
