import { useLayoutEffect, useRef } from 'react'
import { StyleSheet, Text, type TextProps } from 'react-native'

const SMALLEST = 0.6

function shrink(element: HTMLElement, fontSize: number): void {
  element.style.fontSize = `${fontSize}px`
  const share = element.clientWidth / element.scrollWidth
  if (share < 1) element.style.fontSize = `${fontSize * Math.max(SMALLEST, share * 0.99)}px`
}

/** One line of text that gets smaller where it has too little room. */
export function FittingText({ style, ...rest }: TextProps) {
  const ref = useRef<Text>(null)
  const fontSize = StyleSheet.flatten(style)?.fontSize ?? 14
  useLayoutEffect(() => {
    const element = ref.current as unknown as HTMLElement
    const observer = new ResizeObserver(() => shrink(element, fontSize))
    shrink(element, fontSize)
    // Its own size follows from the letters, so it watches the room that it stands in.
    if (element.parentElement) observer.observe(element.parentElement)
    return () => observer.disconnect()
  })
  return <Text ref={ref} numberOfLines={1} {...rest} style={style} />
}
