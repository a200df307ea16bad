import type { ReactNode } from 'react'
import { Portal } from 'react-native-paper'

/** Overlays of its children are drawn right above them, instead of at the top of the app. */
export function OverlayHost({ children }: { children: ReactNode }) {
  return <Portal.Host>{children}</Portal.Host>
}
