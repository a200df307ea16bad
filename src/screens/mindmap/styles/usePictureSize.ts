import { useEffect, useState } from 'react'
import type { Size } from '../../../layout/engine/types'
import { mapPictures } from '../map/sheet/mapPictures'

/** How large a picture is by itself. Null until that is known, or if it can't be loaded. */
export function usePictureSize(url: string | undefined): Size | null {
  const [, redrawFor] = useState<string>()
  useEffect(() => {
    if (url) void mapPictures.load([url]).then(() => redrawFor(url))
  }, [url])
  return url ? mapPictures.getSize(url) : null
}
