import type { ViewStyle } from 'react-native'
import type { Paging } from './types'

/** The toolkit's own way wraps each page in a view, which then no longer knows where it is. */
export const paging: Paging = {
  isNative: false,
  list: { scrollSnapType: 'x mandatory' } as ViewStyle,
  held: { scrollSnapType: 'none' } as ViewStyle,
  page: { scrollSnapAlign: 'start' } as ViewStyle,
}
