import { type RefObject, useState } from 'react'
import type { FlatList, ScrollView, TextInput } from 'react-native'
import { nextTurn } from '../../platform/turn'
import { useIsAtEnd } from '../../ui/lists/useIsAtEnd'

interface Scroller {
  scrollToEnd(settings: { animated: boolean }): void
}

/** The list's own way to the end leaves out the room below its rows. */
export const findScroller = <Item>(list: FlatList<Item> | null): Scroller | undefined =>
  list?.getScrollResponder() as unknown as ScrollView | undefined

/** For a list with a field for something new below its rows: whoever writes there goes on seeing it. */
export function useFieldAtEnd(
  field: RefObject<TextInput | null>,
  find: () => Scroller | null | undefined,
  { paddingBottom }: { paddingBottom: number },
) {
  const { isAtEnd, onScroll } = useIsAtEnd(paddingBottom)
  // The next key would stop it on its way. In browsers, another function would hear of the same layout again.
  const [showEnd] = useState(() => () => void find()?.scrollToEnd({ animated: false }))
  const show = () => {
    if (field.current?.isFocused()) showEnd()
  }
  return {
    listProps: {
      // The keyboard and the bar above it take room from it.
      onLayout: show,
      // What others add comes above the field, which may also grow.
      onContentSizeChange() {
        if (isAtEnd.current) show()
      },
      onScroll,
    },
    /** When the field gets the focus: only after that has the list got its new height. */
    showSoon: () => nextTurn(show),
    /** When more has unfolded below the field. */
    showEnd,
  }
}
