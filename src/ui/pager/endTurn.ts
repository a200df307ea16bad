import type { ScrollView } from 'react-native'

/** On phones, a view that is told where to scroll forgets where a finger has sent it. */
export const endTurn = (_scroller: ScrollView | null, goOn: () => void): void => goOn()
