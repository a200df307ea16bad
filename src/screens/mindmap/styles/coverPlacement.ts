import { getPictureAspect } from '../../../layout/drawing/placePicture'
import type { PictureAspect } from '../../../layout/drawing/types'
import type { PaperItemCoverImage } from '../../../models/maps/branchAttributes'
import { isPictureAligned } from '../../../models/maps/branchPictures'

export interface Size {
  width: number
  height: number
}

export interface PicturePlace extends Size {
  x: number
  y: number
  aspect: PictureAspect
}

/** Between an aligned picture and the edge of its box. */
const GAP = 2.5

/** The longer side of an aligned picture. */
function getSide(imageSize: string | undefined, width: number): number {
  if (imageSize === 'giant' || imageSize === 'auto') return Math.min(0.7 * width, 256)
  if (imageSize === 'large') return Math.min(width / 2, 128)
  if (imageSize === 'medium') return Math.min(width / 3, 64)
  return Math.min(width / 4, 32)
}

/**
 * Where a cover image lies in its box: all over it, or at one of its sides. Null while the size of an
 * aligned picture isn't known.
 */
export function placePicture(
  cover: PaperItemCoverImage,
  natural: Size | null,
  box: Size,
): PicturePlace | null {
  const aspect = getPictureAspect(cover.imageStyle)
  if (!isPictureAligned(cover)) return { x: 0, y: 0, ...box, aspect }
  if (!natural?.width || !natural.height) return null
  const side = getSide(cover.imageSize, box.width) - 2 * GAP
  const scale = side / Math.max(natural.width, natural.height)
  const width = natural.width * scale
  const height = natural.height * scale
  const x = { left: GAP, right: box.width - width - GAP }[cover.imageAlign as string]
  const y = { top: GAP, bottom: box.height - height - GAP }[cover.imageAlign as string]
  return {
    x: x ?? (box.width - width) / 2,
    y: y ?? (box.height - height) / 2,
    width,
    height,
    aspect,
  }
}

type TextPlace = Partial<
  Record<'top' | 'bottom' | 'left' | 'right' | 'width' | 'maxHeight', number>
>

/** Where the text is, beside a picture that has a side of its box to itself. */
export function placeText(
  align: PaperItemCoverImage['imageAlign'],
  picture: PicturePlace | null,
  { width }: Size,
): TextPlace {
  const beside = picture ? width - picture.width - 20 : width
  if (picture && align === 'top') return { bottom: 10, left: 0, width, maxHeight: 128 }
  if (picture && align === 'bottom') return { top: 10, left: 0, width, maxHeight: 128 }
  if (picture && align === 'right') return { top: 10, bottom: 10, left: 0, width: beside }
  if (picture && align === 'left') return { top: 10, bottom: 10, right: 0, width: beside }
  return { top: 10, bottom: 10, left: 0, right: 0 }
}
