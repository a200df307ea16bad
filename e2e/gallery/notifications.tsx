/*
 * Gives each group of notification cards a title and hands all sections one store. The cards query
 * that store directly, while Gallery also signs it in for the views inside them.
 */
import * as cards from './notifications/Cards'
import { store } from './notifications/store'
import { withStore } from './page/Gallery'

export const sections = withStore(store, [
  { title: 'Tasks', Example: cards.Tasks },
  { title: 'Mentions', Example: cards.Mentions },
  { title: 'Documents', Example: cards.Documents },
  { title: 'People', Example: cards.People },
  { title: 'Of the service itself', Example: cards.Service },
  { title: 'Long names', Example: cards.LongNames },
  { title: 'Dismissed', Example: cards.Dismissed },
  { title: 'Missing, loading and gone', Example: cards.Missing },
])
