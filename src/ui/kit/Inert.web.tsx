import { useLayoutEffect, useRef } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { toElement } from './focus/toElement'

interface InertProps extends ViewProps {
  isInert: boolean
  /** Nobody sees it now: the browser needn't draw it, nor find words in it. */
  isHidden?: boolean
}

/** Content that is drawn, but that neither keys nor a screen reader reach while it is inert. */
export function Inert({ isInert, isHidden = false, style, ...view }: InertProps) {
  const area = useRef<View>(null)
  useLayoutEffect(() => {
    // The toolkit doesn't hand the attribute on.
    const element = toElement(area.current)
    if (element) element.inert = isInert
  }, [isInert])
  return <View ref={area} {...view} style={[style, isHidden && styles.hidden]} />
}

// The types know phones only.
const styles = StyleSheet.create({ hidden: { visibility: 'hidden' } as object })
