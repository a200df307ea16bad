import type { Texts } from '../textRow'

/** The whiteboard itself. */
export const whiteboardCanvasTexts = {
  'Board settings': {
    fr: 'Paramètres du tableau',
    ja: 'ボードの設定',
    ko: '보드 설정',
    zh_CN: '白板设置',
    pt_BR: 'Configurações do quadro',
    it: 'Impostazioni della lavagna',
    cy: 'Gosodiadau’r bwrdd',
  },
  Portrait: {
    fr: 'Portrait',
    ja: '縦向き',
    ko: '세로',
    zh_CN: '纵向',
    pt_BR: 'Retrato',
    it: 'Verticale',
    cy: 'Portread',
  },
  'Warning!': {
    fr: 'Attention\u00a0!',
    ja: 'ご注意',
    ko: '주의',
    zh_CN: '注意',
    pt_BR: 'Atenção!',
    it: 'Attenzione!',
    cy: 'Rhybudd!',
  },
  'You cannot move a section on top of whiteboard elements. To add elements to a section, please drag and drop them into a section.': {
    fr: 'Une section ne peut pas recouvrir d’autres éléments. Pour y ajouter des éléments, faites-les glisser dans la section.',
    ja: 'セクションをほかの要素の上に移動することはできません。要素を追加するには、セクションの中にドラッグしてください。',
    ko: '섹션을 다른 요소 위로 옮길 수 없습니다. 요소를 추가하려면 섹션 안으로 끌어다 놓으세요.',
    zh_CN: '无法将区域移到其他元素之上。要添加元素，请将其拖入区域。',
    pt_BR: 'Não é possível mover uma seção para cima de outros elementos. Para adicionar elementos, arraste-os para dentro da seção.',
    it: 'Una sezione non può coprire altri elementi. Per aggiungerli, trascinali nella sezione.',
    cy: 'Ni allwch symud adran ar ben elfennau eraill. I ychwanegu elfennau at adran, llusgwch nhw i mewn iddi.',
  },
  'You cannot make changes to an archived Whiteboard.': {
    fr: 'Vous ne pouvez pas modifier un tableau blanc archivé.',
    ja: 'アーカイブ済みのホワイトボードは変更できません。',
    ko: '보관된 화이트보드는 변경할 수 없습니다.',
    zh_CN: '您无法更改已归档的白板。',
    pt_BR: 'Você não pode alterar um quadro branco arquivado.',
    it: 'Non puoi modificare una lavagna archiviata.',
    cy: 'Ni allwch newid bwrdd gwyn sydd wedi’i archifo.',
  },
} satisfies Texts
