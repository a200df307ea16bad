/** What the service's two best-known templates are called, and what is in them. */
interface TemplateTexts {
  launch: string
  caption: string
  /** Categories with their tasks; the last task is a milestone. */
  categories: [name: string, tasks: string[]][]
  decision: string
  branches: [text: string, children: string[]][]
}

export const templateTexts: Record<string, TemplateTexts> = {
  en: {
    launch: 'Product Launch',
    caption: 'From the first idea to the first customer.',
    categories: [
      ['Plan', ['Who is it for?', 'Set the date', 'Agree on a budget']],
      ['Prepare', ['Pictures', 'Price list', 'Tell the press']],
      ['Launch', ['Thank everyone', 'Open the doors']],
    ],
    decision: 'A Decision',
    branches: [
      ['For', ['Reason one', 'Reason two']],
      ['Against', ['Reason one']],
      ['What if we wait?', []],
      ['Who can help?', []],
    ],
  },
  fr: {
    launch: 'Lancement de produit',
    caption: 'De la première idée au premier client.',
    categories: [
      ['Planifier', ['Pour qui ?', 'Fixer la date']],
      ['Lancer', ['Ouvrir les portes']],
    ],
    decision: 'Une décision',
    branches: [
      ['Pour', ['Première raison', 'Deuxième raison']],
      ['Contre', ['Première raison']],
      ['Et si on attendait ?', []],
    ],
  },
  it: {
    launch: 'Lancio di un prodotto',
    caption: 'Dalla prima idea al primo cliente.',
    categories: [
      ['Pianificare', ['Per chi è?', 'Fissare la data']],
      ['Lanciare', ['Aprire le porte']],
    ],
    decision: 'Una decisione',
    branches: [
      ['A favore', ['Primo motivo', 'Secondo motivo']],
      ['Contro', ['Primo motivo']],
      ['E se aspettassimo?', []],
    ],
  },
  pt_BR: {
    launch: 'Lançamento de produto',
    caption: 'Da primeira ideia ao primeiro cliente.',
    categories: [
      ['Planejar', ['Para quem é?', 'Marcar a data']],
      ['Lançar', ['Abrir as portas']],
    ],
    decision: 'Uma decisão',
    branches: [
      ['A favor', ['Primeiro motivo', 'Segundo motivo']],
      ['Contra', ['Primeiro motivo']],
      ['E se esperarmos?', []],
    ],
  },
  cy: {
    launch: 'Lansio cynnyrch',
    caption: 'O’r syniad cyntaf i’r cwsmer cyntaf.',
    categories: [
      ['Cynllunio', ['I bwy mae e?', 'Pennu’r dyddiad']],
      ['Lansio', ['Agor y drysau']],
    ],
    decision: 'Penderfyniad',
    branches: [
      ['O blaid', ['Rheswm cyntaf', 'Ail reswm']],
      ['Yn erbyn', ['Rheswm cyntaf']],
      ['Beth os arhoswn ni?', []],
    ],
  },
  ja: {
    launch: '新商品の発売',
    caption: '最初のアイデアから最初のお客様まで。',
    categories: [
      ['計画', ['誰のための商品か', '発売日を決める']],
      ['発売', ['開店する']],
    ],
    decision: '決めること',
    branches: [
      ['賛成', ['理由 1', '理由 2']],
      ['反対', ['理由 1']],
      ['待つとしたら？', []],
    ],
  },
  ko: {
    launch: '제품 출시',
    caption: '첫 아이디어부터 첫 고객까지.',
    categories: [
      ['계획', ['누구를 위한 제품인가요?', '날짜 정하기']],
      ['출시', ['문 열기']],
    ],
    decision: '결정',
    branches: [
      ['찬성', ['이유 1', '이유 2']],
      ['반대', ['이유 1']],
      ['기다린다면?', []],
    ],
  },
  zh_CN: {
    launch: '产品发布',
    caption: '从第一个想法到第一位客户。',
    categories: [
      ['计划', ['为谁而做？', '确定日期']],
      ['发布', ['开门营业']],
    ],
    decision: '一个决定',
    branches: [
      ['赞成', ['理由一', '理由二']],
      ['反对', ['理由一']],
      ['如果再等等呢？', []],
    ],
  },
}
