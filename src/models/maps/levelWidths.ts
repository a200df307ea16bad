import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { sendEdit } from '../itemEdits'
import type { PaperModel } from './PaperModel'
import type { PaperAttributes } from './paperAttributes'

/** How wide and how high items are drawn, in pixels. */
export const LevelWidths = { SMALL: 130, MEDIUM: 225, LARGE: 320 } as const
export const NodeHeights = { SMALL: 57, MEDIUM: 130, LARGE: 225 } as const
export const MainIdeaHeights = { SMALL: 100, MEDIUM: 175, LARGE: 250 } as const

export type WidthClass = keyof typeof LevelWidths

export const DefaultLevelWidth = 'MEDIUM' satisfies WidthClass

/** By depth, written as a whole number; below zero on the left. */
export type WidthsByDepth = Record<string, WidthClass>

/** The central idea, at depth 0, has no width class. */
const isDepth = (text: string): boolean => Boolean(Number.parseInt(text, 10))

export function setLevelWidth(
  paper: PaperModel,
  entityManager: EntityManager,
  depth: number | string,
  width: WidthClass,
): void {
  const key = String(depth)
  if (!isDepth(key) || !Object.hasOwn(LevelWidths, width)) return
  const patches = new PatchBuilder<PaperAttributes>().updateByKey('levelWidths', key, null, width)
  sendEdit(paper, entityManager, patches)
}

/** Makes these the only widths. */
export function setLevelWidths(
  paper: PaperModel,
  entityManager: EntityManager,
  widths: WidthsByDepth,
): void {
  const patches = new PatchBuilder<PaperAttributes>()
  const wanted = Object.keys(widths).filter(isDepth)
  for (const key of wanted) patches.updateByKey('levelWidths', key, null, widths[key])
  for (const key of Object.keys(paper.getLevelWidths())) {
    if (isDepth(key) && !wanted.includes(key)) patches.removeByKey('levelWidths', key)
  }
  sendEdit(paper, entityManager, patches)
}
