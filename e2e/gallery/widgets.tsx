/*
 * Lists the sections of the widgets page by title; only the keyboard bar is marked to stand alone.
 */
import type { Section } from './page/Gallery'
import { AccessoryBar } from './widgets/AccessoryBar'
import { ActionRows } from './widgets/ActionRows'
import { Loaders } from './widgets/Loaders'
import { TabBars } from './widgets/TabBars'

export const sections: Section[] = [
  { title: 'Tabs', Example: TabBars },
  { title: 'Action rows', Example: ActionRows },
  { title: 'Loader', Example: Loaders },
  { title: 'Keyboard bar', Example: AccessoryBar, isAlone: true },
]
