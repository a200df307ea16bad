import { type ReactNode, useDeferredValue, useLayoutEffect, useRef } from 'react'

interface NextPictureProps {
  /** Names what is shown. While another thing is being drawn, the last one stays. */
  of?: string
  children: ReactNode
}

/**
 * Content that no press waits for: the first picture shows what stands around it, the next one has it.
 * Only what comes anew is drawn so; its changes are seen at once.
 */
export function NextPicture({ of = 'content', children }: NextPictureProps) {
  const isDrawn = useDeferredValue(of, null) === of
  const last = useRef<ReactNode>(null)
  useLayoutEffect(() => {
    if (isDrawn) last.current = children
  })
  return isDrawn ? children : last.current
}
