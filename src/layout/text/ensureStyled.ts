import type { EntityManager } from '../../entities/EntityManager'
import { warn } from '../../log'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import type { PaperModel } from '../../models/maps/PaperModel'
import { getStyleRanges, isDraftContent, styleBlock } from '../../text/richText/draftContent'
import { RICH_TEXT_COLOURS } from '../../text/richText/richTextColours'
import type { DraftBlock, StyleRange } from '../../text/richText/types'
import { getFontStyles } from '../styles/DepthRichText'

type Owner = { paperItem: PaperItemModel; paper: PaperModel; entityManager: EntityManager }

/** The name that a font size has in stored texts. */
export function getFontSizeString(px: number | undefined): string {
  if (px === 12) return 'small'
  if (px === 18) return 'large'
  return px === 24 ? 'verylarge' : 'medium'
}

/** The name that a text colour, in upper case, has in stored texts; "black" for all without one. */
export function getTextColourString(hex: string | null | undefined): string {
  const named = Object.entries(RICH_TEXT_COLOURS).find(([, colour]) => colour === hex)
  return named?.[0] ?? 'black'
}

function styleMarkup(markup: string, paperItem: PaperItemModel): string {
  if (!markup.startsWith('<p>') || !markup.endsWith('</p>')) return markup
  const size = `font-size: ${paperItem.getFontSize()}px`
  const colour = `color: ${paperItem.getTextColour()}`
  const text = markup.slice('<p>'.length, -'</p>'.length)
  return `<p><span style="${size}"><span style="${colour}">${text}</span></span></p>`
}

const hasStyle = (ranges: StyleRange[], prefix: string): boolean =>
  ranges.some(({ style }) => style.startsWith(prefix))

/** What the block lacks of the font that the mind map gives the item's depth. */
function getMissingFont(
  block: DraftBlock,
  ranges: StyleRange[],
  { paperItem, paper, entityManager }: Owner,
): StyleRange[] {
  const hasSize = hasStyle(ranges, 'fontsize-')
  const hasFamily = hasStyle(ranges, 'fontfamily-')
  if (hasSize && hasFamily) return []
  const settings = paper.getDepthSettings(entityManager)
  if (settings.length === 0) return []
  const { size, family } = getFontStyles(settings, paperItem.depth ?? 0)
  return [
    ...(hasSize ? [] : [styleBlock(block, size)]),
    ...(hasFamily ? [] : [styleBlock(block, family)]),
  ]
}

/** Gives the blocks their styles up to the first that then has a font; the later ones stay plain. */
function styleBlocks(blocks: DraftBlock[], owner: Owner): DraftBlock[] {
  const styled = [...blocks]
  for (const [index, block] of blocks.entries()) {
    const own = getStyleRanges(block)
    const ranges = [...own, ...getMissingFont(block, own, owner)]
    const isStyled = ranges.length > 0
    if (!isStyled) {
      const size = getFontSizeString(owner.paperItem.getFontSize())
      const colour = getTextColourString(owner.paperItem.getTextColour())
      ranges.push(styleBlock(block, size), styleBlock(block, colour))
    }
    styled[index] = { ...block, inlineStyleRanges: ranges }
    if (isStyled) break
  }
  return styled
}

/**
 * The item's rich text with the font of its depth written out. The item keeps its own: it may come to
 * hang elsewhere, and would then look different for those who load it later.
 */
export function ensureStyled(
  richText: unknown,
  paperItem: PaperItemModel,
  paper: PaperModel,
  entityManager: EntityManager,
): unknown {
  if (typeof richText === 'string') {
    warn('TextUtils.ensureStyled: Text is not an object')
    return styleMarkup(richText, paperItem)
  }
  if (typeof richText !== 'object' || richText === null) {
    warn('TextUtils.ensureStyled: Text is not an object or text')
    return ''
  }
  if (!isDraftContent(richText)) return richText
  const owner = { paperItem, paper, entityManager }
  return { ...richText, blocks: styleBlocks(richText.blocks, owner) }
}
