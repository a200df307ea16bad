import { AccessibilityInfo } from 'react-native'

/** Lets a screen reader say what has changed away from where its user is. */
export function announce(text: string): void {
  AccessibilityInfo.announceForAccessibility(text)
}
