import { ClipPath, Image, Path, Text, TSpan } from 'react-native-svg'
import mindMapPicture from '../../../../../assets/home/home-mindmaps-mobile.png'
import whiteboardPicture from '../../../../../assets/home/home-whiteboards-mobile.png'
import taskBoardPicture from '../../../../../assets/home/task-boards.png'
import type { BoxLook, CardLook } from '../../../../layout/drawing/types'
import { iconFontFamily } from '../../../../platform/fonts'
import { useEntityManager } from '../../../../ui/base/useEntityManager'
import { useBoardPicture } from '../../../../ui/documents/useBoardPicture'
import { glyphMap } from '../../../../ui/icons/BKIcons'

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
export function PaperMapCard({ id, box, card }: PaperMapCardProps) {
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
