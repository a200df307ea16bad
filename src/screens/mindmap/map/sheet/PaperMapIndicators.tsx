import { memo } from 'react'
import { Rect, Text, TSpan } from 'react-native-svg'
import type { PillLook } from '../../../../layout/drawing/types'
import { iconFontFamily } from '../../../../platform/fonts'
import { glyphMap } from '../../../../ui/icons/BKIcons'

const RADIUS = 8
const ICON_SIZE = 12

function drawPill({ kind, icon, count, colour, ink, x, y, width, height }: PillLook) {
  return [
    <Rect key={kind} {...{ x, y, width, height, rx: RADIUS, fill: colour, stroke: '#ffffff' }} />,
    <Text key={`${kind} text`} fill={ink}>
      <TSpan x={x + 6} y={y + 12.3} fontFamily={iconFontFamily} fontSize={ICON_SIZE}>
        {String.fromCodePoint(glyphMap[icon])}
      </TSpan>
      {count > 0 && (
        <TSpan x={x + width - 6} y={y + 11.7} textAnchor="end" fontSize={10}>
          {count}
        </TSpan>
      )}
    </Text>,
  ]
}

/** The signs below a branch: what it holds, and whether more hangs on it. */
export const PaperMapIndicators = memo(function PaperMapIndicators({
  pills,
}: {
  pills: readonly PillLook[]
}) {
  return pills.map(drawPill)
})
