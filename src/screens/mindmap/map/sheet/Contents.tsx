import type { BranchLook } from '../../../../layout/drawing/types'
import type { LayoutNode } from '../../../../layout/engine/types'
import { PaperMapBox } from './PaperMapBox'
import { PaperMapCentralIdea } from './PaperMapCentralIdea'
import { PaperMapLabel } from './PaperMapLabel'

export type Drawn = { node: LayoutNode; look: BranchLook }

interface ContentsProps {
  /** Each before those that hang on it. */
  drawn: readonly Drawn[]
  /** Names a branch within the page. */
  getId: (id: string) => string
  isLoaded: (url: string) => boolean
}

/** Boxes, texts and pictures: deeper ones below those that they hang on, the central idea on top. */
export function Contents({ drawn, getId, isLoaded }: ContentsProps) {
  // One flat list: in nested ones, a branch that joins or leaves would have those after it drawn anew.
  return drawn.toReversed().flatMap(({ node, look: { id, box, label, picture } }) => {
    const Box = node.parent ? PaperMapBox : PaperMapCentralIdea
    const hasPicture = isLoaded(box?.picture?.url ?? '')
    const shown = picture && isLoaded(picture.url) ? picture : null
    return [
      box && <Box key={`${id} box`} id={getId(id)} box={box} hasPicture={hasPicture} />,
      (label || shown) && (
        <PaperMapLabel key={`${id} label`} id={getId(id)} label={label} picture={shown} />
      ),
    ]
  })
}
