import { memo } from 'react'
import { G, Image, Path, Text, TextPath } from 'react-native-svg'
import type { BranchLook, LabelLook, PictureLook } from '../../../../layout/drawing/types'
import type { LayoutNode } from '../../../../layout/engine/types'
import { StickerDrawing, stickerSize } from '../../styles/stickers/Sticker'
import { drawSpans, drawUnderlines, MapText } from './MapText'
import { PaperMapBox, type PaperMapBoxProps } from './PaperMapBox'

type Drawn = { node: LayoutNode; look: BranchLook }

export interface ContentsProps {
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

/** The central idea: a box, or a sticker with its text on it. */
const PaperMapCentralIdea = memo(function PaperMapCentralIdea(props: PaperMapBoxProps) {
  const { x, y, width, height, sticker, rows, underlines } = props.box
  if (!sticker) return <PaperMapBox {...props} />
  const scale = Math.min(width / stickerSize.width, height / stickerSize.height)
  const left = (width - scale * stickerSize.width) / 2
  const top = (height - scale * stickerSize.height) / 2
  return (
    <G x={x} y={y}>
      <G transform={`translate(${left} ${top}) scale(${scale})`}>
        <StickerDrawing name={sticker.name} hasText={sticker.hasText} />
      </G>
      <MapText rows={rows} />
      {drawUnderlines(underlines)}
    </G>
  )
})

interface PaperMapLabelProps {
  /** Names its line within the page. */
  id: string
  label: LabelLook | null
  /** Once it has been loaded. */
  picture: PictureLook | null
}

/** What stands on the line of an organic branch. */
const PaperMapLabel = memo(function PaperMapLabel({ id, label, picture }: PaperMapLabelProps) {
  return (
    <>
      {picture && (
        <Image
          {...{ x: picture.x, y: picture.y, width: picture.width, height: picture.height }}
          preserveAspectRatio={picture.aspect}
          href={picture.url}
        />
      )}
      {label && (
        <>
          <Path id={`${id}label`} d={label.path} fill="none" />
          <Text>
            <TextPath href={`#${id}label`}>{drawSpans(label.pieces)}</TextPath>
          </Text>
          {drawUnderlines(label.underlines)}
        </>
      )}
    </>
  )
})
