import type { PaperItemCoverImage } from '../../models/maps/branchAttributes'
import { isPictureAligned } from '../../models/maps/branchPictures'
import type { Size } from '../engine/types'
import type { Area, PictureAspect } from './types'

/** What an aligned picture gets of its box. */
interface PictureRoom {
  /** Between the picture and the edge of the box. */
  gap: number
  /** The most that the longer side of a giant picture takes, with the gaps. */
  longest: number
}

const ON_MAP: PictureRoom = { gap: 4, longest: 250 }

export const PICTURE_PADDING = 2 * ON_MAP.gap

export function getPictureAspect(style: string | undefined): PictureAspect {
  if (style === 'stretch') return 'none'
  return style === 'fit' ? 'xMidYMid meet' : 'xMidYMid slice'
}

/** The longer side of an aligned picture, with what is free around it. */
function getSide(imageSize: string | undefined, width: number, longest: number): number {
  if (imageSize === 'giant' || imageSize === 'auto') return Math.min(0.7 * width, longest)
  if (imageSize === 'large') return Math.min(width / 2, 128)
  if (imageSize === 'medium') return Math.min(width / 3, 64)
  return Math.min(width / 4, 32)
}

/** How large an aligned picture is shown in a box of that width; null while its own size isn't known. */
export function getPictureSize(
  cover: PaperItemCoverImage,
  natural: Size | null,
  width: number,
  { gap, longest } = ON_MAP,
): Size | null {
  if (!natural?.width || !natural.height) return null
  const side = getSide(cover.imageSize, width, longest) - 2 * gap
  const scale = side / Math.max(natural.width, natural.height)
  return { width: natural.width * scale, height: natural.height * scale }
}

/** Where a cover image lies in its box: all over it, or at one of its sides. */
export function placePicture(
  cover: PaperItemCoverImage,
  natural: Size | null,
  box: Size,
  room = ON_MAP,
): Area | null {
  if (!isPictureAligned(cover)) return { x: 0, y: 0, width: box.width, height: box.height }
  const size = getPictureSize(cover, natural, box.width, room)
  if (!size) return null
  const { gap } = room
  const [right, bottom] = [box.width - size.width, box.height - size.height]
  const places: Partial<Record<string, [x: number, y: number]>> = {
    left: [gap, bottom / 2],
    right: [right - gap, bottom / 2],
    top: [right / 2, gap],
    bottom: [right / 2, bottom - gap],
  }
  const [x, y] = places[cover.imageAlign ?? ''] ?? [right / 2, bottom / 2]
  return { x, y, ...size }
}
