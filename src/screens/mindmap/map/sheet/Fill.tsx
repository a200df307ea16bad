import { Stop } from 'react-native-svg'
import type { Paint } from '../../../../layout/drawing/types'

/** What a shape is filled with: the colour, or the gradient of that name. */
export const getFill = (paint: Paint, id: string): string =>
  typeof paint === 'string' ? paint : `url(#${id})`

export const drawStops = (paint: Exclude<Paint, string>) =>
  paint.map(({ offset, colour, opacity }) => (
    <Stop key={offset} offset={offset} stopColor={colour} stopOpacity={opacity} />
  ))
