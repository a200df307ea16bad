import { Platform } from 'react-native'

/**
 * For lists that close the keyboard when they are dragged. In a browser any scrolling would count, also
 * that which brings the field with the focus into view.
 */
export const DISMISS_ON_DRAG = Platform.OS === 'web' ? 'none' : 'on-drag'
