import type { Texts } from '../textRow'

/** What stands in texts for something that has no name of its own, and what is said of their links. */
export const markupTexts = {
  You: { fr: 'Vous', ja: 'あなた', ko: '회원님', zh_CN: '您', pt_BR: 'Você', it: 'Tu', cy: 'Chi' },
  Inbox: { fr: 'Boîte de réception', ja: '受信トレイ', ko: '받은 작업함', zh_CN: '收件箱', pt_BR: 'Caixa de entrada', it: 'In arrivo', cy: 'Mewnflwch' },
  'This link leads to no web page.': {
    fr: 'Ce lien ne mène à aucune page web.',
    ja: 'このリンクはウェブページにつながっていません。',
    ko: '이 링크는 웹 페이지로 연결되지 않습니다.',
    zh_CN: '此链接不指向任何网页。',
    pt_BR: 'Este link não leva a nenhuma página da web.',
    it: 'Questo link non porta a nessuna pagina web.',
    cy: 'Nid yw’r ddolen hon yn arwain at unrhyw dudalen we.',
  },
  'Copied URL to clipboard': {
    fr: 'URL copiée dans le presse-papiers',
    ja: 'URLをクリップボードにコピーしました',
    ko: 'URL을 클립보드에 복사했습니다',
    zh_CN: '网址已复制到剪贴板',
    pt_BR: 'URL copiada para a área de transferência',
    it: 'URL copiato negli appunti',
    cy: 'Copïwyd yr URL i’r clipfwrdd',
  },
  'Unnamed branch': { fr: 'Branche sans nom', ja: '名称未設定のブランチ', ko: '이름 없는 가지', zh_CN: '未命名的分支', pt_BR: 'Ramo sem nome', it: 'Ramo senza nome', cy: 'Cangen ddienw' },
  'Unnamed whiteboard element': {
    fr: 'Élément de tableau blanc sans nom',
    ja: '名称未設定のホワイトボード要素',
    ko: '이름 없는 화이트보드 요소',
    zh_CN: '未命名的白板元素',
    pt_BR: 'Elemento de quadro branco sem nome',
    it: 'Elemento della lavagna senza nome',
    cy: 'Elfen bwrdd gwyn ddienw',
  },
} satisfies Texts
