/*
 * Messages about moving files in and out of the app: uploads under way, uploads that were lost or
 * refused, and items shared from another app. Some rows vary with a number and give English its
 * own `en` pair; the rest use the key as the English text. In several of the varying rows the
 * number only selects the wording and is never printed.
 */
import type { Texts } from '../textRow'

/**
 * With three uploads running, the first row reads "3 uploads in progress"; three lost files give
 * "These files didn’t arrive" with no figure, as that row has no `{{count}}`. Welsh needs a single
 * string for the former, since its noun stays singular after a number, but separate `one` and
 * `other` forms for the latter, where no number precedes the noun. `{{size}}` has to be a bare
 * number of megabytes because the unit is part of each translation: 25 becomes "25MB" in English
 * and "25 Mo" in French. Keep the blank line inside that key too.
 */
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
    it: 'Non tutti i dispositivi possono mostrare questa immagine. Scegli un’immagine JPEG o PNG.',
    cy: 'Nid oes modd dangos y ddelwedd hon i bawb. Dewiswch ddelwedd JPEG neu PNG.',
  },

  // Told at the next start, or sign-in, of what was still on its way when the app or the sign-in ended.
  'This file didn’t arrive. Please add it again.': {
    en: ['This file didn’t arrive. Please add it again.', 'These files didn’t arrive. Please add them again.'],
    fr: ['Ce fichier n’est pas arrivé. Ajoutez-le de nouveau.', 'Ces fichiers ne sont pas arrivés. Ajoutez-les de nouveau.'],
    ja: 'ファイルをアップロードできませんでした。もう一度追加してください。',
    ko: '파일이 업로드되지 않았습니다. 다시 추가해 주세요.',
    zh_CN: '文件未能上传。请重新添加。',
    pt_BR: ['Este arquivo não foi enviado. Adicione-o de novo.', 'Estes arquivos não foram enviados. Adicione-os de novo.'],
    it: ['Questo file non è stato caricato. Aggiungilo di nuovo.', 'Questi file non sono stati caricati. Aggiungili di nuovo.'],
    cy: {
      one: 'Ni chyrhaeddodd y ffeil hon. Ychwanegwch hi eto.',
      other: 'Ni chyrhaeddodd y ffeiliau hyn. Ychwanegwch nhw eto.',
    },
  },

  'Upload Error': { fr: 'Erreur d’envoi', ja: 'アップロードエラー', ko: '업로드 오류', zh_CN: '上传错误', pt_BR: 'Erro de envio', it: 'Errore di caricamento', cy: 'Gwall uwchlwytho' },
  'The file you are trying to upload is too big.\n\nThe maximum file size is {{size}}MB': {
    fr: 'Ce fichier est trop volumineux.\n\nTaille maximale : {{size}} Mo',
    ja: 'ファイルが大きすぎます。\n\n最大サイズは{{size}}MBです',
    ko: '파일이 너무 큽니다.\n\n최대 크기는 {{size}}MB입니다',
    zh_CN: '文件过大。\n\n大小上限为 {{size}} MB',
    pt_BR: 'O arquivo é grande demais.\n\nO tamanho máximo é {{size}} MB',
    it: 'Il file è troppo grande.\n\nLa dimensione massima è {{size}} MB',
    cy: 'Mae’r ffeil yn rhy fawr.\n\nY maint mwyaf yw {{size}}MB',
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
