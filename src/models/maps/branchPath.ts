import type { EntityManager } from '../../entities/EntityManager'
import { i18n } from '../../i18n/i18n'
import { clipText } from '../../text/clipText'
import { getPath } from './branchTree'
import type { PaperItemModel } from './PaperItemModel'

export type TextSegment = { text: string; color: string | null | undefined }

const SEPARATOR: TextSegment = { text: ' / ', color: '#bed5e5' }
const PAPER_COLOUR = '#3c3f43'
const MAX_LENGTH = 30

/** They can't be read on the light ground of a list. */
const UNREADABLE = new Set<string | null | undefined>(['#FFFFFF', 'transparent'])

const getPaperName = (item: PaperItemModel, entityManager: EntityManager): string =>
  item.getPaper(entityManager)?.get('name') ?? i18n.t('Unknown')

/** The texts from the central idea down to the item, with `withPaper` after the mind map's name. */
export function getBreadcrumbText(
  item: PaperItemModel,
  entityManager: EntityManager,
  withPaper: boolean,
): string {
  const texts = getPath(item, entityManager).map((each) => each.getText())
  if (withPaper) texts.unshift(getPaperName(item, entityManager))
  return texts.join(SEPARATOR.text)
}

/** Like `getBreadcrumbText`, with short texts, each in the colour of its branch. */
export function getFormattedBreadcrumbText(
  item: PaperItemModel,
  entityManager: EntityManager,
  withPaper: boolean,
): TextSegment[] {
  const segments = getPath(item, entityManager).map(toSegment)
  if (withPaper) segments.unshift({ text: getPaperName(item, entityManager), color: PAPER_COLOUR })
  return segments.flatMap(({ text, color }, index) => {
    const segment = { text: clipText(text, MAX_LENGTH), color }
    return index > 0 ? [SEPARATOR, segment] : [segment]
  })
}

function toSegment(item: PaperItemModel): TextSegment {
  const colour = item.getStrokeColour()
  return { text: item.getText(), color: UNREADABLE.has(colour) ? SEPARATOR.color : colour }
}
