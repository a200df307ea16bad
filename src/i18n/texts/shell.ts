import type { Texts } from '../textRow'

export const shellTexts = {
  'This screen is still to come.': {
    fr: 'Cet écran n’est pas encore disponible.',
    ja: 'この画面は準備中です。',
    ko: '이 화면은 준비 중입니다.',
    zh_CN: '此页面即将推出。',
    pt_BR: 'Esta tela ainda não está disponível.',
    it: 'Questa schermata non è ancora disponibile.',
    cy: 'Mae’r sgrin hon eto i ddod.',
  },
  'Tovra is open in another window. Close that one to go on here.': {
    fr: 'Tovra est ouvert dans une autre fenêtre. Fermez-la pour continuer ici.',
    ja: 'Tovraは別のウィンドウで開いています。ここで続けるには、そのウィンドウを閉じてください。',
    ko: 'Tovra가 다른 창에서 열려 있습니다. 여기서 계속하려면 그 창을 닫으세요.',
    zh_CN: 'Tovra 已在另一个窗口中打开。请关闭那个窗口，以便在此继续。',
    pt_BR: 'O Tovra está aberto em outra janela. Feche-a para continuar aqui.',
    it: 'Tovra è aperto in un’altra finestra. Chiudila per continuare qui.',
    cy: 'Mae Tovra ar agor mewn ffenestr arall. Caewch honno i barhau yma.',
  },
  'Loading…': {
    fr: 'Chargement…',
    ja: '読み込み中…',
    ko: '불러오는 중…',
    zh_CN: '正在加载…',
    pt_BR: 'Carregando…',
    it: 'Caricamento…',
    cy: 'Yn llwytho…',
  },
} satisfies Texts
