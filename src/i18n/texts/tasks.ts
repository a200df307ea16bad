import type { Texts } from '../textRow'

export const taskTexts = {
  // "They have sent you a task"
  '{{count}} task': {
    en: ['a task', '{{count}} tasks'],
    fr: ['{{count}} tâche', '{{count}} tâches'],
    ja: 'タスク{{count}}件',
    ko: '작업 {{count}}개',
    zh_CN: '{{count}} 个任务',
    pt_BR: ['{{count}} tarefa', '{{count}} tarefas'],
    it: ['un’attività', '{{count}} attività'],
    cy: { one: 'tasg', two: '{{count}} dasg', six: '{{count}} thasg', other: '{{count}} tasg' },
  },
  'Add {{count}} Task': {
    en: ['Add {{count}} Task', 'Add {{count}} Tasks'],
    fr: ['Ajouter {{count}} tâche', 'Ajouter {{count}} tâches'],
    ja: '{{count}}件のタスクを追加',
    ko: '작업 {{count}}개 추가',
    zh_CN: '添加 {{count}} 个任务',
    pt_BR: ['Adicionar {{count}} tarefa', 'Adicionar {{count}} tarefas'],
    it: 'Aggiungi {{count}} attività',
    cy: { one: 'Ychwanegu {{count}} dasg', two: 'Ychwanegu {{count}} dasg', six: 'Ychwanegu {{count}} thasg', other: 'Ychwanegu {{count}} tasg' },
  },
  '{{count}} TASK SELECTED': {
    en: ['{{count}} TASK SELECTED', '{{count}} TASKS SELECTED'],
    fr: ['{{count}} TÂCHE SÉLECTIONNÉE', '{{count}} TÂCHES SÉLECTIONNÉES'],
    ja: '{{count}}件のタスクを選択中',
    ko: '작업 {{count}}개 선택됨',
    zh_CN: '已选择 {{count}} 个任务',
    pt_BR: ['{{count}} TAREFA SELECIONADA', '{{count}} TAREFAS SELECIONADAS'],
    it: ['{{count}} ATTIVITÀ SELEZIONATA', '{{count}} ATTIVITÀ SELEZIONATE'],
    cy: {
      one: '{{count}} DASG WEDI’I DEWIS',
      two: '{{count}} DASG WEDI’U DEWIS',
      six: '{{count}} THASG WEDI’U DEWIS',
      other: '{{count}} TASG WEDI’U DEWIS',
    },
  },
  '{{count}} task created': {
    en: ['{{count}} task created', '{{count}} tasks created'],
    fr: ['{{count}} tâche créée', '{{count}} tâches créées'],
    ja: '{{count}}件のタスクを作成しました',
    ko: '작업 {{count}}개를 만들었습니다',
    zh_CN: '已创建 {{count}} 个任务',
    pt_BR: ['{{count}} tarefa criada', '{{count}} tarefas criadas'],
    it: ['{{count}} attività creata', '{{count}} attività create'],
    cy: {
      one: '{{count}} dasg wedi’i chreu',
      two: '{{count}} dasg wedi’u creu',
      six: '{{count}} thasg wedi’u creu',
      other: '{{count}} tasg wedi’u creu',
    },
  },
  '{{count}} attachment has been deleted': {
    en: ['{{count}} attachment has been deleted', '{{count}} attachments have been deleted'],
    fr: ['{{count}} pièce jointe a été supprimée', '{{count}} pièces jointes ont été supprimées'],
    ja: '{{count}}件の添付ファイルが削除されました',
    ko: '첨부 파일 {{count}}개가 삭제되었습니다',
    zh_CN: '{{count}} 个附件已被删除',
    pt_BR: ['{{count}} anexo foi excluído', '{{count}} anexos foram excluídos'],
    it: ['{{count}} allegato è stato eliminato', '{{count}} allegati sono stati eliminati'],
    cy: { one: 'Mae {{count}} atodiad wedi’i ddileu', other: 'Mae {{count}} atodiad wedi’u dileu' },
  },

  // The first name may read "you", so verbs and prepositions must not change with the person.
  '<0>Congratulations</0><1> from </1><2>{{firstCongratulatedByName}}</2><3> and </3><4>{{count}} other</4>': {
    en: [
      '<0>Congratulations</0><1> from </1><2>{{firstCongratulatedByName}}</2><3> and </3><4>{{count}} other</4>',
      '<0>Congratulations</0><1> from </1><2>{{firstCongratulatedByName}}</2><3> and </3><4>{{count}} others</4>',
    ],
    fr: [
      '<0>Félicitations</0><1> de la part de </1><2>{{firstCongratulatedByName}}</2><3> et </3><4>{{count}} autre personne</4>',
      '<0>Félicitations</0><1> de la part de </1><2>{{firstCongratulatedByName}}</2><3> et </3><4>{{count}} autres personnes</4>',
    ],
    ja: '<2>{{firstCongratulatedByName}}</2><3>、</3><4>他{{count}}人</4><1>からの</1><0>お祝い</0>',
    ko: '<2>{{firstCongratulatedByName}}</2><3> 외 </3><4>{{count}}명</4><1>의 </1><0>축하</0>',
    zh_CN: '<2>{{firstCongratulatedByName}}</2><3> 和</3><4>其他 {{count}} 人</4><1>表示</1><0>祝贺</0>',
    pt_BR: [
      '<0>Parabéns</0><1> de </1><2>{{firstCongratulatedByName}}</2><3> e </3><4>mais {{count}} pessoa</4>',
      '<0>Parabéns</0><1> de </1><2>{{firstCongratulatedByName}}</2><3> e </3><4>mais {{count}} pessoas</4>',
    ],
    it: [
      '<0>Congratulazioni</0><1>: </1><2>{{firstCongratulatedByName}}</2><3> e </3><4>{{count}} altra persona</4>',
      '<0>Congratulazioni</0><1>: </1><2>{{firstCongratulatedByName}}</2><3> e </3><4>altre {{count}} persone</4>',
    ],
    cy: '<0>Llongyfarchiadau</0><1>: </1><2>{{firstCongratulatedByName}}</2><3> & </3><4>{{count}} arall</4>',
  },
  '<0>{{firstCongratulatorName}}</0> and {{count}} other said congrats': {
    en: ['<0>{{firstCongratulatorName}}</0> and {{count}} other said congrats', '<0>{{firstCongratulatorName}}</0> and {{count}} others said congrats'],
    fr: ['Félicitations de la part de <0>{{firstCongratulatorName}}</0> et {{count}} autre personne', 'Félicitations de la part de <0>{{firstCongratulatorName}}</0> et {{count}} autres personnes'],
    ja: '<0>{{firstCongratulatorName}}</0>、他{{count}}人がお祝いしました',
    ko: '<0>{{firstCongratulatorName}}</0> 외 {{count}}명이 축하했습니다',
    zh_CN: '<0>{{firstCongratulatorName}}</0> 和其他 {{count}} 人表示祝贺',
    pt_BR: ['<0>{{firstCongratulatorName}}</0> e mais {{count}} pessoa deram os parabéns', '<0>{{firstCongratulatorName}}</0> e mais {{count}} pessoas deram os parabéns'],
    it: ['Congratulazioni: <0>{{firstCongratulatorName}}</0> e {{count}} altra persona', 'Congratulazioni: <0>{{firstCongratulatorName}}</0> e altre {{count}} persone'],
    cy: 'Llongyfarchiadau: <0>{{firstCongratulatorName}}</0> & {{count}} arall',
  },
} satisfies Texts
