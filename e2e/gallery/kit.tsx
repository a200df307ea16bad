/*
 * Gathers the examples of the interface kit into one list of titles and components. The components
 * come from the files under `kit` and take no props, as each brings its own sample data and state.
 */
import { Bars } from './kit/Bars'
import { Buttons, IconButtons } from './kit/Buttons'
import { Chips, Choices } from './kit/Choices'
import { FullScreen, LongDialog, Sheet, ShortDialog } from './kit/Dialogs'
import { Fields } from './kit/Fields'
import { Lists } from './kit/Lists'
import { DropdownMenu, OverflowMenu } from './kit/Menus'
import { Messages, TooltipOnPress } from './kit/Messages'
import { EmptyStates, Pictures, WholePage } from './kit/Pages'
import { Surfaces, Typography } from './kit/Surfaces'
import type { Section } from './page/Gallery'

/**
 * Entries without `isAlone` come first, flagged ones after them. Several of the flagged ones open
 * a layer as soon as they mount, such as the dialogs, the sheet and the overflow menu, or take the
 * full window height as 'Page' does, so they would get in the way of neighbours.
 */
export const sections: Section[] = [
  { title: 'Typography', Example: Typography },
  { title: 'Buttons', Example: Buttons },
  { title: 'Icon buttons', Example: IconButtons },
  { title: 'Top bars', Example: Bars },
  { title: 'Fields', Example: Fields },
  { title: 'Choices', Example: Choices },
  { title: 'Chips', Example: Chips },
  { title: 'Lists', Example: Lists },
  { title: 'Surfaces', Example: Surfaces },
  { title: 'Messages', Example: Messages },
  { title: 'Pictures', Example: Pictures },
  { title: 'Empty states', Example: EmptyStates },
  { title: 'Page', Example: WholePage, isAlone: true },
  { title: 'Tooltip', Example: TooltipOnPress, isAlone: true },
  { title: 'Dialog', Example: ShortDialog, isAlone: true },
  { title: 'Long dialog', Example: LongDialog, isAlone: true },
  { title: 'Full-screen dialog', Example: FullScreen, isAlone: true },
  { title: 'Bottom sheet', Example: Sheet, isAlone: true },
  { title: 'Overflow menu', Example: OverflowMenu, isAlone: true },
  { title: 'Dropdown', Example: DropdownMenu, isAlone: true },
]
