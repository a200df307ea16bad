import {
  type ReactNode,
  useDeferredValue,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { beforeNextKey } from './beforeNextKey'

interface NextPictureProps {
  /** Names what is shown. While another thing is being drawn, the last one stays. */
  of?: string
  children: ReactNode
}

/**
 * What changes meanwhile can make the drawing begin anew. After so long it is done in one go: a slow phone needs
 * nearly as much for a full page.
 */
const PATIENCE = 500

/**
 * Content that no press waits for: the first picture shows what stands around it, the next one has it.
 * Only what comes anew is drawn so; its changes are seen at once.
 */
export function NextPicture({ of = 'content', children }: NextPictureProps) {
  const wanted = useMemo(() => ({ of }), [of])
  const [due, setDue] = useState<object | null>(null)
  const isReady = useDeferredValue(wanted, null) === wanted
  useEffect(() => {
    if (isReady) return
    const draw = () => setDue(wanted)
    const timer = setTimeout(draw, PATIENCE)
    const stopWaiting = beforeNextKey(draw)
    return () => {
      clearTimeout(timer)
      stopWaiting()
    }
  }, [isReady, wanted])
  const isDrawn = isReady || due === wanted
  const last = useRef<ReactNode>(null)
  useLayoutEffect(() => {
    if (isDrawn) last.current = children
  })
  return isDrawn ? children : last.current
}
