/*
 * Supplies the messages for a window that gives way to another one where the app is already open,
 * and the label shown while loading. One message asks the user to close the other window, the
 * other says that this one may be closed.
 */
import type { Texts } from '../textRow'

/**
 * Keys must match to the character: 'Loading…' ends in the single ellipsis character, so the same
 * word with three dots would be a different key. Take care not to swap the two window messages, as
 * they tell the user to close opposite windows.
 */
export const shellTexts = {
  'Tovra is open in another window. Close that one to go on here.': {
    fr: 'Tovra est ouvert dans une autre fenêtre. Fermez-la pour continuer ici.',
    ja: 'Tovraは別のウィンドウで開いています。ここで続けるには、そのウィンドウを閉じてください。',
    ko: 'Tovra가 다른 창에서 열려 있습니다. 여기서 계속하려면 그 창을 닫으세요.',
    zh_CN: 'Tovra 已在另一个窗口中打开。请关闭那个窗口，以便在此继续。',
    pt_BR: 'O Tovra está aberto em outra janela. Feche-a para continuar aqui.',
    it: 'Tovra è aperto in un’altra finestra. Chiudila per continuare qui.',
    cy: 'Mae Tovra ar agor mewn ffenestr arall. Caewch honno i barhau yma.',
  },
  'The link has opened in the window where Tovra is open. You can close this one.': {
    fr: 'Le lien s’est ouvert dans la fenêtre où Tovra est ouvert. Vous pouvez fermer celle-ci.',
    ja: 'リンクは、Tovraが開いているウィンドウで開きました。このウィンドウは閉じてかまいません。',
    ko: 'Tovra가 열려 있는 창에서 링크를 열었습니다. 이 창은 닫아도 됩니다.',
    zh_CN: '链接已在打开 Tovra 的窗口中打开。您可以关闭此窗口。',
    pt_BR: 'O link foi aberto na janela em que o Tovra está aberto. Você pode fechar esta.',
    it: 'Il link si è aperto nella finestra in cui è aperto Tovra. Puoi chiudere questa.',
    cy: 'Mae’r ddolen wedi agor yn y ffenestr lle mae Tovra ar agor. Gallwch gau’r ffenestr hon.',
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
