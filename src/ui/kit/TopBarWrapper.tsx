import type { ReactNode } from 'react'
import { View } from 'react-native'
import { elevation } from './motion/elevation'

interface TopBarWrapperProps {
  /** Off, the bar lies level with what is under it. */
  elevation?: boolean
  children: ReactNode
}

/** Raises a top bar, with what belongs to it, above the content that scrolls under it. */
export function TopBarWrapper({ elevation: isRaised = true, children }: TopBarWrapperProps) {
  return <View style={[{ zIndex: 1 }, isRaised && elevation(4)]}>{children}</View>
}
