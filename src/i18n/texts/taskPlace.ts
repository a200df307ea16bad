import type { Texts } from '../textRow'

/** Where a task belongs: its board, its people, its mind maps. */
export const taskPlaceTexts = {
  '<0>Move this task</0> to a Task Board to collaborate with others': {
    fr: '<0>Déplacez cette tâche</0> vers un tableau de tâches pour collaborer avec d’autres personnes',
    ja: '<0>このタスクをタスクボードに移動</0>すると、ほかの人と共同作業できます',
    ko: '다른 사람과 협업하려면 작업 보드로 <0>이 작업을 이동하세요</0>',
    zh_CN: '<0>将此任务移动</0>到任务板，即可与他人协作',
    pt_BR: '<0>Mova esta tarefa</0> para um quadro de tarefas para colaborar com outras pessoas',
    it: '<0>Sposta questa attività</0> in una bacheca delle attività per collaborare con altre persone',
    cy: '<0>Symudwch y dasg hon</0> i fwrdd tasgau i gydweithio ag eraill',
  },
  'Add to another Mind Map': {
    fr: 'Ajouter à une autre carte mentale',
    ja: '別のマインドマップに追加',
    ko: '다른 마인드맵에 추가',
    zh_CN: '添加到其他思维导图',
    pt_BR: 'Adicionar a outro mapa mental',
    it: 'Aggiungi a un’altra mappa mentale',
    cy: 'Ychwanegu at fap meddwl arall',
  },
  'No Branch': {
    fr: 'Aucune branche',
    ja: 'ブランチなし',
    ko: '가지 없음',
    zh_CN: '无分支',
    pt_BR: 'Nenhum ramo',
    it: 'Nessun ramo',
    cy: 'Dim cangen',
  },
  'Open Mind Map': {
    fr: 'Ouvrir la carte mentale',
    ja: 'マインドマップを開く',
    ko: '마인드맵 열기',
    zh_CN: '打开思维导图',
    pt_BR: 'Abrir mapa mental',
    it: 'Apri la mappa mentale',
    cy: 'Agor y map meddwl',
  },
  'The Task Board of this task belongs to this Mind Map.': {
    fr: 'Le tableau de cette tâche appartient à cette carte mentale.',
    ja: 'このタスクのタスクボードは、このマインドマップに属しています。',
    ko: '이 작업의 작업 보드는 이 마인드맵에 속해 있습니다.',
    zh_CN: '此任务的任务板属于此思维导图。',
    pt_BR: 'O quadro desta tarefa pertence a este mapa mental.',
    it: 'La bacheca di questa attività appartiene a questa mappa mentale.',
    cy: 'Mae bwrdd y dasg hon yn perthyn i’r map meddwl hwn.',
  },
} as const satisfies Texts
