import type { Context } from '../../context'
import { indexes } from '../../store/indexes'
import { amend } from '../amend'
import type { Change } from '../changes'

/** Map styles that share their way of colouring branches. */
const classicStyles = new Set(['speed', 'box', 'line', 'direction', 'descendingColour'])

const forms = ['arrowStartStyle', 'arrowEndStyle', 'boxShape', 'edgeShape', 'edgeStyle']

const colours = [
  'strokeColour',
  'edgeStartColour',
  'edgeEndColour',
  'fillStartColour',
  'fillEndColour',
]

/** In a new style a map's branches give up what was chosen for the old one, as clients show it. */
export function clearBranchStyles(context: Context, { type, before, after }: Change): void {
  if (type !== 'PAPER' || !before || before.themeId === after.themeId) return
  const isClassic = [before, after].every(({ themeId }) => classicStyles.has(String(themeId)))
  const names = isClassic ? [...forms, ...colours] : forms
  const blank = Object.fromEntries(names.map((name) => [name, null]))
  for (const branch of context.store.find(indexes.branchesOfPaper, after._id)) {
    if (branch.deleted || !(branch.parentId || branch.type === 'mainidea')) continue
    amend(context, 'PAPER_ITEM', branch._id, blank)
  }
}
