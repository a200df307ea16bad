// node scripts/run.mjs scripts/drawCheckboxes.ts: draws the tick boxes of tasks, a pair a category style.
import { defaultTheme } from '../src/ui/theme/defaultTheme'
import { savePictures } from './savePictures'

/** The first colour belongs to the first style, and so on. */
const COLOURS = [
  ...['yellow', 'orange', 'red', 'gold', 'green', 'teal'],
  ...['purple', 'pink', 'lightblue', 'blue', 'lightgrey', 'darkgrey'],
]

const TICK = `<path d="M8.8 14.4l3.6 3.6 7-7.4" stroke="#ffffff" stroke-width="2.6"
  stroke-linecap="round" stroke-linejoin="round"/>`

const draw = (ground: string, edge: string, content = '') =>
  `<svg viewBox="0 0 28 28" width="28" height="28" fill="none">
    <circle cx="14" cy="14" r="13.25" fill="${ground}" stroke="${edge}" stroke-width="1.5"/>
    ${content}</svg>`

void savePictures(
  Object.values(defaultTheme.groups).flatMap(({ group, pillTask }, index) => {
    const path = `assets/checkboxes/${COLOURS[index]}`
    return [
      [`${path}-complete.png`, draw(group.uiFill, group.uiFill, TICK)],
      [`${path}-incomplete.png`, draw('#ffffff', pillTask.completeIconNotCompleted)],
    ] satisfies [string, string][]
  }),
)
