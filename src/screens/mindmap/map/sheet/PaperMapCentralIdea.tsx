import { memo } from 'react'
import { G } from 'react-native-svg'
import { StickerDrawing, stickerSize } from '../../styles/Sticker'
import { drawUnderlines, MapText } from './MapText'
import { PaperMapBox, type PaperMapBoxProps } from './PaperMapBox'

/** The central idea: a box, or a sticker with its text on it. */
export const PaperMapCentralIdea = memo(function PaperMapCentralIdea(props: PaperMapBoxProps) {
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
