import type { EntityManager } from '../../entities/EntityManager'
import { i18n } from '../../i18n/i18n'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import type { LayoutNode } from '../engine/types'
import { direct } from '../text/direction'
import { measurePiece } from './drawPieces'
import type { Area, CardLook, Piece } from './types'

const NAME_SIZE = 15
const PADDING = 12
const BUTTON_HEIGHT = 36
const BUTTON_MARGIN = 10
const MAX_LABEL_WIDTH = 180

function getLabel(type: string): string {
  if (type === 'PROJECT') return i18n.t('Task Board')
  return type === 'PROJECT_BOARD' ? i18n.t('Whiteboard') : i18n.t('Mind Map')
}

/** Cut where the width ends, with a sign that more would follow. */
function cutText(text: string, width: number, style: Omit<Piece, 'text'>): string {
  if (measurePiece({ ...style, text }) <= width) return text
  let end = text.length
  while (end > 0 && measurePiece({ ...style, text: `${text.slice(0, end)}…` }) > width) end -= 1
  return `${text.slice(0, end).trimEnd()}…`
}

/** What a branch that stands for a document shows in place of its text. */
export function drawCard(
  item: PaperItemModel,
  width: number,
  entityManager: EntityManager,
): CardLook {
  const type = item.get('referencedEntity')?.type ?? 'PAPER'
  const name = item.getText().replaceAll(/\s+/g, ' ')
  const style = { size: NAME_SIZE, isBold: true, isItalic: false, isUnderlined: false, colour: '' }
  return {
    type,
    label: getLabel(type),
    name: direct([{ text: cutText(name, width - 2 * PADDING, style) }])[0].text,
    paperId: item.getReferencedEntityModel(entityManager)?.id ?? null,
  }
}

/** The button of an active card that opens the map, as seen from the top left corner of the box. */
export function getCardButton(
  { card }: { card?: CardLook },
  { width, height }: Pick<LayoutNode, 'width' | 'height'>,
): (Area & { label: string }) | null {
  if (!card?.paperId) return null
  const label = i18n.t('Open {{entityTypeLabel}}', {
    entityTypeLabel: card.label.toLowerCase(),
  })
  const buttonWidth = Math.min(9 * label.length, MAX_LABEL_WIDTH) + 20
  const y = height - BUTTON_HEIGHT - BUTTON_MARGIN
  return { label, x: (width - buttonWidth) / 2, y, width: buttonWidth, height: BUTTON_HEIGHT }
}
