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

  'This image can’t be shown to everybody. Please choose a JPEG or PNG image.': {
    fr: 'Cette image ne peut pas s’afficher chez tout le monde. Choisissez une image JPEG ou PNG.',
    ja: 'この画像は、ほかの人の端末で表示できない形式です。JPEGまたはPNGの画像を選択してください。',
    ko: '모든 사람에게 표시할 수 없는 이미지입니다. JPEG 또는 PNG 이미지를 선택해 주세요.',
    zh_CN: '此图片无法向所有人显示。请选择 JPEG 或 PNG 图片。',
    pt_BR: 'Esta imagem não pode ser exibida para todos. Escolha uma imagem JPEG ou PNG.',
    it: 'Questa immagine non è visibile a tutti. Scegli un’immagine JPEG o PNG.',
    cy: 'Nid oes modd dangos y ddelwedd hon i bawb. Dewiswch ddelwedd JPEG neu PNG.',
  },

  'The app was closed before these files had reached the Whiteboard. Please add them again.': {
    fr: 'L’application a été fermée avant que ces fichiers n’arrivent sur le tableau blanc. Ajoutez-les de nouveau.',
    ja: 'アプリが閉じられたため、これらのファイルはホワイトボードに届きませんでした。もう一度追加してください。',
    ko: '앱이 닫혀 이 파일이 화이트보드에 추가되지 않았습니다. 다시 추가해 주세요.',
    zh_CN: '应用已关闭，这些文件未能上传到白板。请重新添加。',
    pt_BR: 'O app foi fechado antes que estes arquivos chegassem ao quadro branco. Adicione-os de novo.',
    it: 'L’app è stata chiusa prima che questi file arrivassero sulla lavagna. Aggiungili di nuovo.',
    cy: 'Caewyd yr ap cyn i’r ffeiliau hyn gyrraedd y bwrdd gwyn. Ychwanegwch nhw eto.',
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
