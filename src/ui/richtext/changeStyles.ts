import type { StyleChange } from './RichTextEditor'
import { addStyles, removeStyles, type StyleLists } from './styleLists'
import type { Cursor } from './textEdit'

interface Changed {
  styles: StyleLists
  stylesAtCursor: readonly string[]
}

type ChangeList = (list: readonly string[]) => readonly string[]

/** The style lists after what the bar asked for. A bare cursor selects no unit, only what is typed next. */
export function changeStyles(styles: StyleLists, cursor: Cursor, change: StyleChange): Changed {
  const { start, end } = cursor
  const changed: Changed = { styles, stylesAtCursor: cursor.styles }

  const changeUnits = (changeList: ChangeList, isEverywhere: boolean) => {
    changed.styles = changed.styles.map((list, unit) =>
      isEverywhere || (start <= unit && unit < end) ? changeList(list) : list,
    )
  }
  const changeNames = (
    apply: typeof addStyles,
    names: readonly string[] | undefined,
    isEverywhere: boolean,
  ) => {
    if (!names?.length) return
    changeUnits((list) => apply(list, names), isEverywhere)
    changed.stylesAtCursor = apply(changed.stylesAtCursor, names)
  }

  if (change.clearAllFormatting) changeUnits(() => [], true)
  else if (change.clearSelectionFormatting) changeUnits(() => [], start === end)
  changeNames(removeStyles, change.removeFromAll, true)
  changeNames(removeStyles, change.removeFromSelection, false)
  changeNames(addStyles, change.applyToAll, true)
  changeNames(addStyles, change.applyToSelection, false)
  return changed
}

/** Turns a style off where the cursor has it, else on. */
export const toggleStyle = (stylesAtCursor: readonly string[], name: string): StyleChange =>
  stylesAtCursor.includes(name) ? { removeFromSelection: [name] } : { applyToSelection: [name] }
