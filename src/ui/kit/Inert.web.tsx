import { useLayoutEffect, useRef } from 'react'
import { View, type ViewProps } from 'react-native'

interface InertProps extends ViewProps {
  isInert: boolean
}

/** Content that is drawn, but that neither keys nor a screen reader reach while it is inert. */
export function Inert({ isInert, ...view }: InertProps) {
  const area = useRef<View>(null)
  useLayoutEffect(() => {
    // The toolkit doesn't hand the attribute on.
    const element = area.current as unknown as HTMLElement
    element.inert = isInert
  }, [isInert])
  return <View ref={area} {...view} />
}
