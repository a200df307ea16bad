/*
 * Holds branches with texts that are hard to lay out: long, of two lines, Japanese, one endless
 * word, and empty. They all belong to the paper 'map', for which the settings of 'me' turn the
 * creators' avatars on.
 */
import { createStore } from '../page/createStore'

const BRANCHES = {
  oak: { text: 'Oak from the sawmill in Thirsk', createdBy: 'ann' },
  ash: { text: 'Ash', createdBy: 'yamada' },
  lines: { text: 'Tables\nand chairs' },
  long: {
    text: 'Everything that has to be ready before the shop on Harbour Street can open its doors',
    createdBy: 'ann',
  },
  japanese: { text: '秋のコレクションに使う木材の見本をリーズの工房に送る' },
  german: {
    text: 'Donaudampfschifffahrtselektrizitätenhauptbetriebswerkbauunterbeamtengesellschaft',
  },
  empty: { text: '' },
}

/**
 * Taken from the keys, so that a misspelt id in an example fails the type check.
 */
export type ExampleId = keyof typeof BRANCHES

export const store = createStore({
  USER: {
    me: { fullname: 'Mia Berg', paperSettings2: { map: { showCreatorAvatars: true } } },
    ann: { fullname: 'Ann Lee' },
    yamada: { fullname: '山田太郎' },
  },
  PAPER_ITEM: Object.fromEntries(
    Object.entries(BRANCHES).map(([id, branch]) => [
      id,
      { type: 'node', paperId: 'map', ...branch },
    ]),
  ),
})
