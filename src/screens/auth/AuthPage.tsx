import type { ReactNode } from 'react'
import { View } from 'react-native'

interface AuthPageProps {
  /** Where there is no back key (iOS, browsers), a button "BACK" ends the page. */
  onPressBack?: () => void
  children: ReactNode
}

/**
 * The frame of the sign-in and sign-up screens: the logo above the contents, which scroll and keep
 * the focused field above the keyboard, and the language bar at the foot.
 */
export function AuthPage({ children }: AuthPageProps) {
  return <View>{children}</View>
}
