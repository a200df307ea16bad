import { useEffect, useState } from 'react'
import type { Size } from '../../../layout/engine/types'
import { useAttempt } from '../../../ui/kit/useAttempt'
import { mapPictures } from '../map/sheet/mapPictures'

/** How large a picture is by itself. Null until that is known, or if it can't be loaded. */
export function usePictureSize(url: string | undefined): Size | null {
  const [, redrawFor] = useState<string>()
  const [attempt, onError] = useAttempt()
  // biome-ignore lint/correctness/useExhaustiveDependencies: what has failed is tried again
  useEffect(() => {
    if (!url) return
    void mapPictures.load([url]).then(() => {
      if (mapPictures.getSize(url)) redrawFor(url)
      else onError()
    })
  }, [url, attempt])
  return url ? mapPictures.getSize(url) : null
}
