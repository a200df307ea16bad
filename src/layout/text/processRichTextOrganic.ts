import type { EntityManager } from '../../entities/EntityManager'
import type { PaperModel } from '../../models/maps/PaperModel'
import { cutContent } from '../../text/richText/cutContent'
import { draftBlockToRte } from '../../text/richText/draftToRte'
import type { LayoutNode } from '../engine/types'
import { ensureStyled } from './ensureStyled'
import { type TextSpan, toSpan } from './textProperties'

const LABEL_FONT = { fontFamily: 'OpenSans-Regular' }

/** The label along the line of a branch: its first paragraph, or all its text while that is markup. */
export function processRichTextOrganic(
  entityManager: EntityManager,
  paper: PaperModel,
  { model }: Pick<LayoutNode, 'model'>,
): TextSpan[] {
  const richText = ensureStyled(cutContent(model.getText(true)), model, paper, entityManager)
  const content = typeof richText === 'string' ? null : richText
  return draftBlockToRte(content, cutContent(model.getText())).map((run) => toSpan(run, LABEL_FONT))
}
