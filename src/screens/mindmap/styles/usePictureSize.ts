import { useEffect, useState } from 'react'
import { Image } from 'react-native'
import type { Size } from '../../../layout/engine/types'

/** How large a picture is by itself. Null until that is known, or if it can't be loaded. */
export function usePictureSize(url: string | undefined): Size | null {
  const [measured, setMeasured] = useState<(Size & { url: string }) | null>(null)
  useEffect(() => {
    if (!url) return
    let isOver = false
    const take = (width: number, height: number) => {
      if (!isOver) setMeasured({ url, width, height })
    }
    Image.getSize(url, take, () => {})
    return () => {
      isOver = true
    }
  }, [url])
  return measured?.url === url ? measured : null
}
