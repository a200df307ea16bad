/*
 * Pairs the titles of the rich text examples with the components that draw them. The first four
 * leave out `isAlone`; the long page, the text size dialog and the bar of buttons set it.
 */
import type { Section } from './page/Gallery'
import { AlignedInput } from './richtext/AlignedInput'
import { ButtonBar } from './richtext/ButtonBar'
import { Disabled } from './richtext/Disabled'
import { ItemInput } from './richtext/ItemInput'
import { LateOwner } from './richtext/LateOwner'
import { LongPage } from './richtext/LongPage'
import { SizeDialog } from './richtext/SizeDialog'

export const sections: Section[] = [
  { title: 'Note', Example: ItemInput },
  { title: 'Aligned', Example: AlignedInput },
  { title: 'Read only', Example: Disabled },
  { title: 'Late owner', Example: LateOwner },
  { title: 'Long page', Example: LongPage, isAlone: true },
  { title: 'Text size', Example: SizeDialog, isAlone: true },
  { title: 'Bar of buttons', Example: ButtonBar, isAlone: true },
]
