import type { Texts } from '../textRow'

/** The drawn mind map. */
export const mapScreenTexts = {
  'Clean Up': {
    fr: 'Réorganiser',
    ja: '整理する',
    ko: '정리',
    zh_CN: '整理',
    pt_BR: 'Organizar',
    it: 'Riordina',
    cy: 'Tacluso',
  },
  'Tap the central idea to edit / add branches': {
    fr: 'Appuyez sur l’idée centrale pour modifier ou ajouter des branches',
    ja: '中心アイデアをタップしてブランチを編集・追加',
    ko: '중심 아이디어를 탭하여 가지를 편집하거나 추가하세요',
    zh_CN: '点按中心主题以编辑或添加分支',
    pt_BR: 'Toque na ideia central para editar ou adicionar ramos',
    it: 'Tocca l’idea centrale per modificare o aggiungere rami',
    cy: 'Tapiwch y syniad canolog i olygu neu ychwanegu canghennau',
  },
  'Radial View is not supported here': {
    fr: 'La vue radiale n’est pas disponible ici',
    ja: '放射状表示はここでは利用できません',
    ko: '방사형 보기는 여기에서 지원되지 않습니다',
    zh_CN: '此处不支持放射视图',
    pt_BR: 'A visualização radial não está disponível aqui',
    it: 'La vista radiale non è disponibile qui',
    cy: 'Nid yw’r olwg reiddiol ar gael yma',
  },
  'Radial View is not supported on Mobile': {
    fr: 'La vue radiale n’est pas disponible sur mobile',
    ja: '放射状表示はモバイルでは利用できません',
    ko: '방사형 보기는 모바일에서 지원되지 않습니다',
    zh_CN: '移动设备不支持放射视图',
    pt_BR: 'A visualização radial não está disponível no celular',
    it: 'La vista radiale non è disponibile su dispositivi mobili',
    cy: 'Nid yw’r olwg reiddiol ar gael ar ddyfeisiau symudol',
  },
  "Are you sure you want to delete '{{name}}?'": {
    fr: 'Voulez-vous vraiment supprimer « {{name}} » ?',
    ja: '「{{name}}」を削除してもよろしいですか？',
    ko: '‘{{name}}’을(를) 삭제하시겠습니까?',
    zh_CN: '确定要删除“{{name}}”吗？',
    pt_BR: 'Tem certeza de que deseja excluir “{{name}}”?',
    it: 'Vuoi davvero eliminare “{{name}}”?',
    cy: 'Ydych chi’n siŵr eich bod am ddileu ‘{{name}}’?',
  },
} satisfies Texts
