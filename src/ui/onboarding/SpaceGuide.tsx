import { type ComponentProps, useEffect } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Tracking } from '../../entities/Tracking'
import { GuidePages } from './GuidePages'

export interface SpaceGuideOptions {
  /** Covers the whole screen; otherwise only the view that it is drawn in. */
  fullScreen?: boolean
  /** The guide can only be read to its end. */
  noSkip?: boolean
  /** The second argument tells that the user left the guide before its end. */
  onDismiss?: (event?: GestureResponderEvent, hasQuit?: true) => void
}

interface SpaceGuideProps {
  fullScreen?: boolean
  pages: ComponentProps<typeof GuidePages>['pages']
  /** How each page is counted. */
  events: readonly string[]
}

/** The bars above the view that it covers have made room for the system's signs already. */
const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 }

/** The guide to a kind of document, over one of them or in the help. */
export function SpaceGuide({ fullScreen = false, pages, events }: SpaceGuideProps) {
  const track = (index: number) => Tracking.track(events[index] ?? '')
  // A guide that goes at once hasn't been seen.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useEffect(() => {
    const timer = setTimeout(() => track(0), 0)
    return () => clearTimeout(timer)
  }, [])
  const guide = (
    <GuidePages
      fullScreen={fullScreen}
      barsHeight={0}
      hidesLastDots
      onPageShown={track}
      pages={pages}
    />
  )
  if (fullScreen) return guide
  return <SafeAreaInsetsContext value={NO_INSETS}>{guide}</SafeAreaInsetsContext>
}
