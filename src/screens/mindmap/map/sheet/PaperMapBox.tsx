import { memo } from 'react'
import { ClipPath, G, Image, LinearGradient, Path, Text, TSpan } from 'react-native-svg'
import mindMapPicture from '../../../../../assets/home/home-mindmaps-mobile.png'
import whiteboardPicture from '../../../../../assets/home/home-whiteboards-mobile.png'
import taskBoardPicture from '../../../../../assets/home/task-boards.png'
import type { BoxLook, CardLook } from '../../../../layout/drawing/types'
import { iconFontFamily } from '../../../../platform/fonts'
import { useEntityManager } from '../../../../ui/base/useEntityManager'
import { useBoardPicture } from '../../../../ui/documents/useBoardPicture'
import { glyphMap } from '../../../../ui/icons/BKIcons'
import { drawStops, getFill } from './Fill'
import { drawUnderlines, MapText } from './MapText'

export interface PaperMapBoxProps {
  /** Names its colours within the page. */
  id: string
  box: BoxLook
  /** Whether its picture has been loaded. */
  hasPicture: boolean
}

/** The box of a branch or of the central idea, with its text and its picture. */
export const PaperMapBox = memo(function PaperMapBox({ id, box, hasPicture }: PaperMapBoxProps) {
  const { x, y, outline, paint, stroke, picture, hasVeil, rows, underlines, card } = box
  return (
    <G x={x} y={y}>
      {typeof paint !== 'string' && (
        <LinearGradient id={`${id}box`} x1="0" y1="1" x2="0" y2="0">
          {drawStops(paint)}
        </LinearGradient>
      )}
      {isSeen(box) && <Path d={outline} fill={getFill(paint, `${id}box`)} stroke={stroke} />}
      {picture && hasPicture && (
        <>
          <ClipPath id={`${id}clip`}>
            <Path d={outline} />
          </ClipPath>
          <Image
            {...{ x: picture.x, y: picture.y, width: picture.width, height: picture.height }}
            preserveAspectRatio={picture.aspect}
            clipPath={`url(#${id}clip)`}
            href={picture.url}
          />
        </>
      )}
      {hasVeil && <Path d={outline} fill="#000" fillOpacity={0.5} />}
      {card && <PaperMapCard id={id} box={box} card={card} />}
      <MapText rows={rows} />
      {drawUnderlines(underlines)}
    </G>
  )
})

const isSeen = ({ paint, stroke }: BoxLook): boolean =>
  paint !== 'transparent' || stroke !== 'transparent'

const PLACEHOLDERS: Partial<Record<string, number>> = {
  PROJECT: taskBoardPicture,
  PROJECT_BOARD: whiteboardPicture,
}

/** What stands above the picture. */
const HEAD = 62

const PADDING = 12

interface PaperMapCardProps {
  id: string
  box: BoxLook
  card: CardLook
}

/** The mind map that a branch stands for. One that the user doesn't hold shows a lock. */
function PaperMapCard({ id, box, card }: PaperMapCardProps) {
  const { width, height, outline, stroke } = box
  const papers = useEntityManager().getCollection('PAPER')
  const picture = useBoardPicture(card.paperId ? papers.get(card.paperId) : null)
  const [middle, bottom] = [width / 2, (HEAD + height) / 2]
  return (
    <>
      <ClipPath id={`${id}card`}>
        <Path d={outline} />
      </ClipPath>
      <Image
        {...{ x: 0, y: HEAD, width, height: height - HEAD }}
        preserveAspectRatio="xMidYMid slice"
        clipPath={`url(#${id}card)`}
        opacity={card.paperId ? 1 : 0.3}
        href={picture ?? PLACEHOLDERS[card.type] ?? mindMapPicture}
      />
      <Path d={outline} fill="none" stroke={stroke} />
      <Text fill="#3c3f43" fontSize={13}>
        {card.type === 'PAPER' && (
          <TSpan x={PADDING} y={26} fill="#0097FF" fontSize={16} fontFamily={iconFontFamily}>
            {String.fromCodePoint(glyphMap.sidebar_mind_maps)}
          </TSpan>
        )}
        <TSpan x={card.type === 'PAPER' ? PADDING + 22 : PADDING} y={25}>
          {card.label}
        </TSpan>
        <TSpan x={PADDING} y={48} fontSize={15} fontWeight="bold">
          {card.name}
        </TSpan>
      </Text>
      {!card.paperId && (
        <>
          <Path d={`M${middle - 30},${bottom}a30,30 0 1 0 60,0a30,30 0 1 0 -60,0z`} fill="#fff" />
          <Text
            {...{ x: middle, y: bottom + 10, textAnchor: 'middle', fill: '#0090ff', fontSize: 28 }}
            fontFamily={iconFontFamily}
          >
            {String.fromCodePoint(glyphMap.private)}
          </Text>
        </>
      )}
    </>
  )
}
