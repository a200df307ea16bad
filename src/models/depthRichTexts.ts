import type { EntityManager } from '../entities/EntityManager'
import type { PaperItemModel } from './PaperItemModel'
import type { PaperModel } from './PaperModel'

type DepthOptions = {
  entityManager: EntityManager
  paperItem: PaperItemModel
  paper: PaperModel
  /** How deep the item itself lies. */
  startDepth: number
}

type CalculateRichTexts = (options: DepthOptions) => Record<string, unknown>

let calculate: CalculateRichTexts = () => ({})

/** The layout engine hands over how the texts of a mind map follow their depth. */
export function registerDepthRichTexts(registered: CalculateRichTexts): void {
  calculate = registered
}

/** By id: the rich texts of an item and of all below it in the font that the map gives their depth. */
export const calculateRichTextsForPaperItemAndDescendantsBasedOnDepth: CalculateRichTexts = (
  options,
) => calculate(options)
