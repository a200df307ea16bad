import { createRichText } from '../../service/demo/createBranch'
import type { PaperItemAttributes } from '../../src/models/maps/branchAttributes'

/** A name, a long word, a question, and words that say where the sentence has to end. */
const TEXTS = [
  ['Préparation', 'Öffentlichkeitsarbeit', 'Où ça ? Là-bas, à côté.', '¿Qué hacer, señor Muñoz?'],
  ['ΣΧΕΔΙΟ', 'Προετοιμασία', 'Πότε αρχίζουμε; Αύριο, στις 9.', 'Γεια σου, κόσμε!'],
  ['ПЛАН РАБОТЫ', 'Маркетинговая стратегия', 'Когда начинаем? Завтра, в 9.', 'Подготовка'],
  ['תוכנית עבודה', 'התפתחויות', 'שלום עולם, מה שלומך היום?', 'פגישה עם Anna (10:30)!'],
  ['خطة العمل', 'الاستراتيجية', 'مرحبا بالعالم، كيف حالك اليوم؟', 'اجتماع مع Anna (10:30)!'],
  ['作業計画', 'マーケティング戦略', 'いつ始めますか？明日の九時です。', 'こんにちは、世界！'],
  ['작업 계획', '마케팅전략회의록', '언제 시작할까요? 내일, 9시에.', '안녕, 세상!'],
  ['🎉🎂🎈', '🚀🌍🎨🍞🧵🪴🎻🛠️🎉🎂🎈🏡', 'Party 🎉, cake 🎂?', '👩‍👩‍👧‍👦 🇫🇷 👍🏽 1️⃣ ❤️'],
]

const ALIGNMENTS = ['left', 'center', 'right'] as const

const STEP = 1024

type Item = Partial<PaperItemAttributes>

/** A mind map with a main branch for each of eight scripts, on both sides. */
export function writeInScripts(paperId: string): Item[] {
  const create = (text: string, depth: number, place: Item): Item => {
    const _id = `${paperId} ${text}`
    return { _id, type: 'node', paperId, text, richText: createRichText(text, depth), ...place }
  }
  const idea = create('Ελλάδα, Россия, ישראל', 0, {
    type: 'mainidea',
    relative: { x: 500, y: 500 },
    nodeHeight: 'medium-h',
    nodeWidth: 'medium-w',
  })
  const branches = TEXTS.flatMap(([name = '', ...texts], at) => {
    const side = at % 2 === 0 ? 1 : -1
    const main = create(name, 1, {
      parentId: idea._id,
      relative: { x: side * 400, y: (at - 4) * 120 },
      listPosition: (at + 1) * STEP,
    })
    const children = texts.map((text, i) =>
      create(text, 2, {
        parentId: main._id,
        relative: { x: side * 400, y: (i - 1) * 90 },
        listPosition: (i + 1) * STEP,
        textProperties: { align: ALIGNMENTS[i] },
      }),
    )
    return [main, ...children]
  })
  return [idea, ...branches]
}
